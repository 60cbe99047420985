/*
 * Loads the router, then sets up error logging and preloads home.
 */
import 'expo-router/entry';
import { logUncaughtErrors } from '@/platform/uncaughtErrors';
import { preloadHome } from '@/preloadHome';

console.log('[TAVMIR] entry script executing');
logUncaughtErrors();
preloadHome();
