// A stand-in for the card provider's script, which can't be reached from here. Each field is a frame of this script's origin:
// only those frames see the card's number and talk to the provider.
(() => {
  // Read at once, because currentScript is null when callbacks run later. Frames, requests and
  // orders all use this origin.
  const { origin } = new URL(document.currentScript.src);
  const LOST = { type: 'api_connection_error', message: 'The provider could not be reached.' };
  let groups = 0;

  class Field {
    constructor(group, type, { locale, ...options }) {
      this.group = group;
      this.type = type;
      this.handlers = {};
      this.box = document.createElement('div');
      this.frame = Object.assign(document.createElement('iframe'), { title: type, scrolling: 'no', allow: 'payment *' });
      // A frame doesn't grow with its content, so its height is taken from the line height in the
      // app's base style.
      const { lineHeight = '1.2em', fontSize = '14px' } = options.style?.base ?? {};
      this.frame.style.cssText = `display:block;width:100%;height:${lineHeight};font-size:${fontSize};border:0;color-scheme:light`;
      this.box.append(this.frame);
      // The options travel after the #, which browsers don't send to the server; the field's
      // script parses them from there.
      const told = encodeURIComponent(JSON.stringify({ group, type, locale, ...options }));
      this.frame.src = `${origin}/provider/field.html#${told}`;
      // Every mounted field hears all messages to the window, so the source tells its own frame
      // from the others. Being a stored arrow function, it can be removed again in unmount.
      this.hear = ({ data, source }) => {
        if (source !== this.frame.contentWindow || data?.from !== 'card-field') return;
        this.mark(data);
        for (const handler of this.handlers[data.event] ?? []) handler({ elementType: type, ...data.detail });
      };
    }

    /** Sets the classes by which the app styles a field's frame. */
    mark({ event, detail }) {
      // Once mounted, the classes go on the app's own element around the box.
      const { classList } = this.box.parentElement ?? this.box;
      classList.add('StripeElement');
      if (event === 'focus' || event === 'blur') classList.toggle('StripeElement--focus', event === 'focus');
      if (event !== 'change') return;
      classList.toggle('StripeElement--empty', detail.empty);
      classList.toggle('StripeElement--complete', detail.complete);
      classList.toggle('StripeElement--invalid', !!detail.error);
    }

    mount(place) {
      const element = typeof place === 'string' ? document.querySelector(place) : place;
      if (!element) throw new Error(`There is no element ${place} to mount the field in.`);
      element.replaceChildren(this.box);
      // Added in the same turn as the frame is inserted, so the "ready" message can't arrive
      // before anyone listens.
      window.addEventListener('message', this.hear);
    }
    unmount() {
      // Taking a frame out of the page discards its document and what was typed. Mounting again
      // loads an empty field.
      this.box.remove();
      window.removeEventListener('message', this.hear);
    }
    destroy() {
      this.unmount();
    }
    on(event, handler) {
      (this.handlers[event] ??= []).push(handler);
      return this;
    }
    off(event, handler) {
      this.handlers[event] = handler ? this.handlers[event]?.filter((one) => one !== handler) : [];
      return this;
    }
    update() {}
    focus() {
      this.order('focus');
    }
    blur() {
      this.order('blur');
    }
    clear() {
      this.order('clear');
    }
    /**
     * Each order gets a channel of its own, so answers to two orders can't be mixed up. The frame
     * has a window only while it is in the page, so the field must be mounted first.
     */
    order(order, secret) {
      const { port1, port2 } = new MessageChannel();
      this.frame.contentWindow.postMessage({ order, secret }, origin, [port2]);
      return new Promise((answered) => (port1.onmessage = ({ data }) => answered(data)));
    }
  }

  // Without a card, JSON leaves the property out and the server only reports the intent's state. A
  // network failure resolves to null, not to a rejection.
  const ask = (secret, card) =>
    fetch(`${origin}/provider/confirm`, { method: 'POST', body: JSON.stringify({ secret, card }) }).then(
      (answer) => answer.json(),
      () => null,
    );

  /** Shows the bank's page above the app until the passenger has answered. */
  function askPassenger(question) {
    const cover = document.createElement('div');
    cover.style.cssText = 'position:fixed;inset:0;z-index:2147483647;display:grid;place-items:center;background:rgb(0 0 0/.6)';
    cover.innerHTML = `<iframe title="3-D Secure" style="width:min(100%,420px);height:min(100%,480px);border:0;border-radius:12px;background:#fff"></iframe>`;
    const frame = cover.firstElementChild;
    frame.src = origin + question;
    document.body.append(cover);
    return new Promise((answered) => {
      const hear = ({ data, source }) => {
        // The value in the message isn't used: it only ends the waiting, and confirm() then asks
        // the server for the outcome.
        if (source !== frame.contentWindow || data?.type !== '3DS-authentication-info') return;
        window.removeEventListener('message', hear);
        cover.remove();
        answered();
      };
      window.addEventListener('message', hear);
    });
  }

  /** Confirms an intent. Like the provider's script, it resolves to an error and never rejects. */
  async function confirm(name, secret, { payment_method: method } = {}) {
    const field = method?.card;
    // A typed card is sent by its own frame, so the number doesn't pass through this script.
    // Otherwise the method is the id of a saved card and is sent from here.
    let answer = await (field instanceof Field ? field.order('confirm', secret) : ask(secret, method));
    if (answer?.question) {
      await askPassenger(answer.question);
      answer = await ask(secret);
      // After the bank's question, its refusal code gives way to one that names the failed check,
      // such as payment_intent_authentication_failure.
      if (answer?.refusal) answer.refusal = `${name}_authentication_failure`;
    }
    if (!answer) return { error: LOST };
    if (answer.error) return { error: answer.error };
    const { intent, refusal } = answer;
    if (intent.status === 'succeeded') return { [name === 'setup_intent' ? 'setupIntent' : 'paymentIntent']: intent };
    // No refusal and no success means that the intent wasn't charged, for example because its
    // payment is no longer pending. The code is then payment_intent_unexpected_state.
    const code = refusal ?? `${name}_unexpected_state`;
    return { error: { type: refusal ? 'card_error' : 'invalid_request_error', code, message: code, [name]: intent } };
  }

  const Stripe = (key, { locale = navigator.language } = {}) => {
    if (!/^pk_/.test(key ?? '')) throw new Error('Please call Stripe() with your publishable key.');
    return {
      elements: (shared = {}) => {
        // All fields made from one elements() call share this group, by which their frames find
        // each other. The counter keeps two calls in the same millisecond apart.
        const [group, fields] = [`${Date.now()}-${++groups}`, {}];
        return {
          create: (type, options) => (fields[type] = new Field(group, type, { locale: shared.locale ?? locale, ...options })),
          getElement: (type) => fields[type] ?? null,
        };
      },
      retrievePaymentIntent: async (secret) => {
        const answer = await ask(secret);
        return answer ? { paymentIntent: answer.intent } : { error: LOST };
      },
      confirmCardPayment: (secret, data) => confirm('payment_intent', secret, data),
      confirmCardSetup: (secret, data) => confirm('setup_intent', secret, data),
      _registerWrapper: () => undefined,
    };
  };
  // The version that the provider's loader checks.
  window.Stripe = Object.assign(Stripe, { version: 'clover' });
})();
