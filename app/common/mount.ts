import { type Component, createApp } from 'vue';
import '../styles/base.css';

/** Shows a page that is a component. */
export function mount(page: Component, props?: Record<string, unknown>) {
  document.addEventListener('keydown', tapWithEnter);
  createApp(page, props).mount('#app');
}

/** On a desktop, rows and fields that open something are buttons for the keyboard, too. */
function tapWithEnter({ key, target }: KeyboardEvent) {
  const field = target as HTMLElement;
  if (key === 'Enter' && field.matches('[role="button"], [readonly]')) field.click();
}
