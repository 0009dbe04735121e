/** Android hands over an SMS that ends with the app's hash, without any permission. On iOS nothing ever arrives. */
export interface SmsRetriever {
  appHashes(): Promise<string[]>;
  /** Makes Android wait five minutes for one such message. */
  start(): Promise<void>;
  /** Also told, in words without digits, when the five minutes are over. */
  onMessage(listener: (text: string) => void): () => void;
}
