/** Runs a script's body, and ends the process with its message, not a stack, when it fails. */
export function run(main: () => Promise<void>) {
  main().catch((error: unknown) => {
    console.error(`\n${error instanceof Error ? error.message : String(error)}`);
    process.exit(1);
  });
}
