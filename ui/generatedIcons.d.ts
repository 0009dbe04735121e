/** Path data by icon name, written by scripts/make-icons.js. */
declare module '@/constants/generated/*' {
  const paths: Record<string, string | undefined>;
  export default paths;
}
