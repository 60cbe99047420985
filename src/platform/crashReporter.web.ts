export { reportToConsole as reportMessage } from './consoleReporter';
