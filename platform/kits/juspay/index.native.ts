import HyperSdkReact from 'hyper-sdk-react';
import type { Juspay } from './contract';

export const juspay: Juspay = {
  async initialise(prefetch, initiate) {
    HyperSdkReact.preFetch(JSON.stringify(prefetch));
    HyperSdkReact.createHyperServices();
    if (!(await HyperSdkReact.isInitialised())) HyperSdkReact.initiate(JSON.stringify(initiate));
  },
};
