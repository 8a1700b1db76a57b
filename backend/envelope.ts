/** The form in which every service answers. */
export const success = (data: unknown) => ({ code: 'success', message: '操作成功', data });

export const refusal = (message: string, code = 'fail') => ({ code, message });

/** Thrown by a service that can't do what was asked; the installer reads the message. */
export class Refusal extends Error {}
