/*
 * Lists the accounts that can log in, with their operation centres: three for `demo`, but a single
 * one for `solo`, to cover both cases.
 */
import type { Centre } from 'app/services';

export const hefei = { orgCode: '340100', orgName: '合肥运营中心' };
export const wuhu = { orgCode: '340200', orgName: '芜湖运营中心' };
const bengbu = { orgCode: '340300', orgName: '蚌埠运营中心' };

interface Account {
  id: string;
  loginName: string;
  password: string;
  centres: Centre[];
}

export const accounts: Account[] = [
  { id: '10001', loginName: 'demo', password: 'demo', centres: [hefei, wuhu, bengbu] },
  { id: '10002', loginName: 'solo', password: 'solo', centres: [wuhu] },
];
