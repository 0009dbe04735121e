const NAME = 'Fraunces 144pt SuperSoft';

/** The headlines' fontFamily. CSS drops a name with a word like "144pt" in it, unless it stands in quotes. */
export const DISPLAY_FACE: string = process.env.EXPO_OS === 'web' ? `"${NAME}"` : NAME;
