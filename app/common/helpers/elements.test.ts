// @vitest-environment happy-dom
import { beforeEach, expect, test } from 'vitest';
import { formclear, selectedRadio, serializeObject, setFocus } from './elements.ts';

beforeEach(() => {
  // The field called "constructor" shares its name with a member that plain objects inherit; it
  // must not be taken for an earlier value.
  document.body.innerHTML = `<form>
    <input name="a" value=""><input name="a" value="second">
    <input type="hidden" name="b" value="1"><input name="b" value="2"><input name="b" value="3">
    <input type="checkbox" name="c" value="on"><input type="radio" name="d" id="d1" value="1" checked>
    <input type="radio" name="d" id="d2" value="2"><input value="nameless">
    <textarea name="constructor">text</textarea><button name="go" value="5">Go</button>
  </form>`;
});
const form = () => document.querySelector('form') as HTMLFormElement;

test('a form becomes a record; later fields replace an empty one and join a filled one', () => {
  selectedRadio('d', 'd2');
  // The empty first `a` is replaced, while `b` grows from "1" to a list of three. The unticked `c`
  // and the nameless input are left out.
  expect(serializeObject(form())).toEqual({
    a: 'second',
    b: ['1', '2', '3'],
    d: '2',
    constructor: 'text',
    go: '5',
  });
});

test('clearing a form spares its buttons', () => {
  formclear(form());
  // Three emptied `b` fields give one empty text, not a list, and `d` is gone because neither
  // radio button is checked any more.
  expect(serializeObject(form())).toEqual({ a: '', b: '', constructor: '', go: '5' });
});

test('focus goes behind the text of the first element', () => {
  const inputs = form().querySelectorAll<HTMLInputElement>('[name=b]');
  setFocus(inputs);
  expect(document.activeElement).toBe(inputs[0]);
  // setFocus empties the field and writes its text back, so the text has to survive.
  expect(inputs[0].value).toBe('1');
  setFocus([]);
});
