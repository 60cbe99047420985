/** The navy of the system's splash, kept behind every navigator so that nothing flashes. */
export const SHELL_BACKGROUND = '#0B224D';
