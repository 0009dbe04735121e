/** For a centred text, whose last line would else hold one lonely word. */
export const balanced = { textBreakStrategy: 'balanced', lineBreakStrategyIOS: 'push-out' } as const;
