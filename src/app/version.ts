/** The version that people see; the exchange with the server has its own. */
export const VERSION = 'Version 1.14';
