/*
 * Renders outside HTML into a DOM tree and checks both what the reader sees and what must be
 * absent from the markup. One case covers blocks, lists and links, the other pictures with and
 * without a stated size.
 */
import {fireEvent, render, screen} from '@testing-library/react';
import {Image} from 'react-native';
import {expect, it, vi} from 'vitest';
import {RichText} from './RichText';

it('shows the texts and links of outside HTML, and nothing that could act', () => {
  const onLinkPress = vi.fn();
  const {container} = render(
    <RichText
      onLinkPress={onLinkPress}
      html={`<h3>标题</h3><script>alert(1)</script><style>p{}</style><iframe src="x"></iframe>
        <form action="x"><input value="1">表单</form><img src="x" onerror="alert(1)">
        <p onclick="alert(1)" style="position:fixed">一 <b>二</b><br>三 <a href="javascript:alert(1)">四</a></p>
        <ol><li>五</li><li><p>六</p></li></ol>`}
    />,
  );
  // Paragraphs are separate elements, so textContent joins them without a gap; the single line
  // feed comes from the br. List numbers are drawn as text and therefore count here.
  expect(container.textContent).toBe('标题一 二\n三 四1. 五2. 六');
  expect(container.querySelector('a, script, style, iframe, form, input, img, [onclick]')).toBeNull();
  expect(container.innerHTML).not.toContain('javascript:');
  fireEvent.click(screen.getByRole('link'));
  // The address reaches the handler as written, so the owner of onLinkPress decides what happens
  // with it.
  expect(onLinkPress).toHaveBeenCalledExactlyOnceWith('javascript:alert(1)');
});

it('shows pictures from the web between the texts around them, also those that tell no size', () => {
  // Answers at once with 40 by 20, which gives the second picture its width of 40px below.
  vi.spyOn(Image, 'getSize').mockImplementation((_, tell) => void tell?.(40, 20));
  const {container} = render(
    <RichText
      onLinkPress={vi.fn()}
      html={`<p>一<img src="https://a.example/1.png" width="300" height="100" onload="alert(1)">二</p>
        <img src="https://a.example/2.png"><img src="data:image/png;base64,AA" width="1" height="1">`}
    />,
  );
  const [known, told, ...others] = container.querySelectorAll('img');
  expect([known?.src, told?.src, others]).toEqual(['https://a.example/1.png', 'https://a.example/2.png', []]);
  expect(getComputedStyle(told?.parentElement as Element).width).toBe('40px');
  expect(container.querySelector('[onload]')).toBeNull();
  expect(container.textContent).toBe('一二');
});
