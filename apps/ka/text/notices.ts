export const INIT_FAILED = '系统初始化失败，请退出APP后重试';
