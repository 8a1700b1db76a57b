import { type Component, createApp } from 'vue';
import '../styles/base.css';

/** Shows a page that is a component. */
export function mount(page: Component, props?: Record<string, unknown>) {
  createApp(page, props).mount('#app');
}
