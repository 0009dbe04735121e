const KYC_VALIDATION_PATTERNS = {
  PAN_REGEX: /^[A-Z]{5}[0-9]{4}[A-Z]$/,
  UPI_REGEX: /^[a-zA-Z0-9._-]+@[a-zA-Z0-9.-]+$/,
};

export const validatePanNumber = (text: string) => KYC_VALIDATION_PATTERNS.PAN_REGEX.test(text);

/** Whether a half-typed PAN holds only characters that its field takes. */
export const panCheck = (text: string) => !/\W/.test(text);

export const validateName = (text: string) => /^[A-Za-z\s]+$/.test(text);

export const validateUPI = (text: string) => KYC_VALIDATION_PATTERNS.UPI_REGEX.test(text);
