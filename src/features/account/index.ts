export { CoinWallet } from './coins/CoinWallet';
