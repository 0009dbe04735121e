export { Fragment as KeyboardProvider } from 'react';
