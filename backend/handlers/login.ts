/*
 * Checks a login against the known accounts. The client sends a digest, so the stored password is
 * digested likewise before comparing.
 */
import { createHash } from 'node:crypto';
import { accounts } from '../data/accounts.ts';
import { Refusal } from '../envelope.ts';
import type { Handlers } from './types.ts';

/** The app is built with the same suffix. */
const suffix = process.env.APP_PASSWORD_SUFFIX ?? 'demo';
/**
 * Password first, then suffix: the app must join them in the same order.
 */
const digest = (password: string) =>
  createHash('md5')
    .update(password + suffix)
    .digest('hex');

export const login = {
  login({ loginName, password }) {
    const account = accounts.find(each => each.loginName === loginName);
    if (!account || digest(account.password) !== password) throw new Refusal('用户名或密码错误');
    return { id: account.id };
  },
  // An unknown user gets an empty list, not a refusal.
  centres: ({ userId }) => accounts.find(({ id }) => id === userId)?.centres ?? [],
} satisfies Partial<Handlers>;
