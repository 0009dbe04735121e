// One module, so that in a browser what they share is loaded once.
export { HelpAndSupportCategory } from './home/HelpAndSupportCategory';
