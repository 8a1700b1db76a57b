import { post } from './endpoint.ts';

export interface Centre {
  orgCode: string;
  orgName?: string;
}

export const login = {
  login: post<
    { loginName: string; password: string; sysCode: 'eLedger'; client: 'APP' },
    { id?: string }
  >('loginUrl', '/login/login'),
  centres: post<{ userId: string; sysCode: 'eLedger'; orgStatus: 1 }, Centre[]>(
    'loginUrl',
    '/user/findOrgListByUserId',
  ),
};
