import { createContext } from 'react';

/** Whether the screen around lies under another, or under a call. Its sheets and modals make way meanwhile. */
export const CoveredContext = createContext(false);
