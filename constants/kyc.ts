export const KYC_VALIDATION_PATTERNS = {
  UPI_REGEX: /^[a-zA-Z0-9._-]+@[a-zA-Z0-9.-]+$/,
};
