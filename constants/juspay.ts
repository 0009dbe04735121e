export const JuspayPaymentGatewayConstants = { SANDBOX: 'sandbox', PRODUCTION: 'production' } as const;

export const DEFAULT_JUSPAY_SERVICE = 'in.juspay.hyperpay';
/** The client id too. A setting can name another. */
export const DEFAULT_JUSPAY_MERCHANT_ID = 'duvizov';
export const DEFAULT_JUSPAY_ENVIRONMENT = JuspayPaymentGatewayConstants.PRODUCTION;
