/*
 * Mounts the start page and hands it the callback for acceptance.
 */
import { mount } from '../common/mount.ts';
import StartPage from './StartPage.vue';

export const ask = (onAccept: () => void) => mount(StartPage, { onAccept });
