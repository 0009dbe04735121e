import { recorded } from '../recorded';
import { drawnDialogs } from './drawn';

export const dialogs = recorded('dialogs', drawnDialogs);
