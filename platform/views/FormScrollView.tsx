/** A browser keeps the focused field clear of its keyboard by itself. */
export { ScrollView as FormScrollView } from 'react-native';
