// The captcha service's script in a page: a box to tick instead of a riddle.
globalThis.renderCaptcha = ({did, verify_data, ele, onSuccess, onClose}) => {
  const box = document.getElementById(ele);
  box.style.cssText =
    'display: flex; flex-direction: column; gap: 24px; justify-content: center; height: 100vh; padding: 0 32px; box-sizing: border-box; font: 16px sans-serif';
  box.innerHTML = `
    <strong style="text-align: center">安全验证</strong>
    <button style="height: 48px; border: 1px solid #e5e3ec; border-radius: 8px; background: #f8f7ff; font: inherit">点击完成验证</button>
    <button style="border: 0; background: none; color: #65646c; font: inherit">关闭</button>`;
  const [pass, close] = box.querySelectorAll('button');
  pass.onclick = async () => {
    const body = JSON.stringify({did, verify_data});
    const answer = await fetch(`${captchaHost}/verify`, {method: 'POST', body});
    onSuccess(await answer.json());
  };
  close.onclick = onClose;
};
