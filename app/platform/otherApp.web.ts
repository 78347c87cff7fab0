import { backButton } from './backButton.web'

function element(name: string, text: string, style: Partial<CSSStyleDeclaration>) {
  const made = document.createElement(name)
  made.textContent = text
  Object.assign(made.style, style)
  return made
}

/** Ends the dialog with its value. */
const button = (text: string, value: string) =>
  Object.assign(element('button', text, { display: 'block', width: '100%', marginTop: '8px', padding: '10px' }), {
    value,
  })

/** Asks in the name of another app, above everything of ours. Resolves to nothing when the user goes back. */
export const otherApp = {
  ask: (app: string, text: string, answers: readonly string[]) =>
    new Promise<string | undefined>((resolve) => {
      const form = element('form', '', { font: '15px/22px system-ui, sans-serif' }) as HTMLFormElement
      form.method = 'dialog'
      form.append(element('strong', app, {}), element('p', text, { whiteSpace: 'pre-line' }))
      form.append(...answers.map((answer) => button(answer, answer)), button('返回', ''))

      const style = { width: '260px', border: 'none', borderRadius: '12px' }
      const dialog = element('dialog', '', style) as HTMLDialogElement
      const endBack = backButton.add(() => {
        dialog.close()
        return true
      })
      dialog.onclose = () => {
        endBack()
        dialog.remove()
        resolve(dialog.returnValue || undefined)
      }
      dialog.append(form)
      document.body.append(dialog)
      dialog.showModal()
    }),
}
