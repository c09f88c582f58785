// The office messenger, in which the phone's user is signed in. Its links carry the address that they open.
const parameter = (address, name) => new URL(address, location.href).searchParams.get(name) ?? '';
const signOnPage = parameter(parameter(location.href, 'link'), 'url');
const text = document.querySelector('p');
const button = document.querySelector('button');

button.onclick = async () => {
  button.disabled = true;
  const answer = await fetch('/prod/sso/cas/confirm', {
    method: 'POST',
    headers: {'Content-Type': 'application/json'},
    body: JSON.stringify({token: parameter(signOnPage, 'token')}),
  });
  const {error_msg: refusal} = await answer.json();
  text.textContent = refusal ?? '已确认，请回到 Pellumo';
  // Returns to the app.
  if (!refusal) close();
};
