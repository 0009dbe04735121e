import { createStore } from 'zustand';

/** A host's call has no route: it lies above the whole stack (ui/CallLayer.tsx), and guards it as a route would. */
export const callLayer = createStore(() => ({ isUp: false }));
