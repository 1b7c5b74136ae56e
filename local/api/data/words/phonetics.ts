/**
 * How each word sounds in American and in British English, and how often it is used in a million words of
 * everyday speech.
 */
export const phonetics: Readonly<Record<string, readonly [us: string, uk: string, perMillion: number]>> = {
  respect: ['rɪˈspekt', 'rɪˈspekt', 78],
}
