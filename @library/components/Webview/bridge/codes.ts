/** The codes of answers to web pages. */
export const ApiCode = {
  SUCCESS: 1,
  FAILED: 0,
  NO_PERMISSION: -1,
  INVALID_METHOD: -2,
  INVALID_PARAMS: -3,
  IMAGE_UPLOAD_FILED: -1001,
  IMAGE_PICKER_CANCELLED: -1002,
  IMAGE_FILE_SIZE_LIMIT: -1003,
  AUDIO_UPLOAD_FILED: -1004,
  APP_NOT_INSTALLED: -2000,
  APP_OPEN_FAIL: -2001,
  NOT_FIND_TIRREL_USER: -2100,
  TIRREL_USER_RESIGNED: -2101,
  FILE_UPLOAD_INVALID_PATH: -3000,
  FILE_UPLOAD_FAILED: -3001,
} as const;

/** A failure with the code and text that the web page gets. */
export class ApiError extends Error {
  constructor(
    readonly code: number,
    message: string,
  ) {
    super(message);
  }
}

export const invalidParams = (message = 'invalid params.') => new ApiError(ApiCode.INVALID_PARAMS, message);

export const isText = (value: unknown): value is string => typeof value === 'string' && value !== '';
