import axios from 'axios';

/** Sends one request once. The two clients are policies around it. */
export const transport = axios.getAdapter(axios.defaults.adapter);
