import 'expo-router/entry';
import { logUncaughtErrors } from '@/platform/uncaughtErrors';

console.log('[TAVMIR] entry script executing');
logUncaughtErrors();
