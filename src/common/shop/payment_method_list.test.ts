/*
 * Checks which template parts a payment method gets from its link state and commission, and what
 * happens when no list arrives. Each call uses a new resolver but writes into one shared data
 * object. The calls before the reset are answered with userInfo, those after it get no list.
 */
import { expect, test, vi } from 'vitest'
import { startNavalApp } from '../../../test/support/naval_app.ts'
import { copyObject } from '../../core/apptools.ts'
import { PremiumPaymentMethods_Resolver } from './payment_method_list.ts'

const userInfo = {
  methods: [
    { payment_method: 'braintree_paypal', is_bound: true, commission: 0 },
    { payment_method: 'igp_qiwi', is_bound: false, commission: '0.035' },
  ],
}

test('only linked methods can be edited and removed, and a step back can copy the one that was chosen', async () => {
  const { controller, control } = await startNavalApp()
  Object.assign(controller, { access_token: 'mine', jvniToken: 'mine', userStatedCountry: 'US' })
  const data: { list?: { editData?: { method: unknown } }[] } = {}
  const list = async (settings: object) => {
    const resolver = new PremiumPaymentMethods_Resolver()
    resolver.configure({ saveTo: 'list', ...settings }, { data } as never, controller, {} as never)
    await new Promise<void>((done) => resolver.Resolve(done))
    return data.list
  }

  await control.send({ fault: { call: 'purchase/userinfo', json: userInfo } })
  const templates = { editDiv: 'edit', deleteDiv: 'remove', commissionDiv: 'commission' }
  const [linked, other] = (await list(templates)) ?? []
  expect(linked).toMatchObject({ editdiv: 'edit', deletediv: 'remove', commissionDiv: '' })
  expect(other).toMatchObject({ editdiv: '', deletediv: '', commissionDiv: 'commission' })
  // The action points back at its own method, so the record is circular.
  expect(linked?.editData?.method).toBe(linked)
  // Copying as JSON would throw on that circle if editData were enumerable.
  expect(copyObject({ igp_payment_method: linked })).toMatchObject({ igp_payment_method: { is_bound: true } })
  expect((await list({ editDiv: 'edit' }))?.[0]).toMatchObject({ deletediv: '' })

  await control.send({ reset: true })
  const ShowError = vi.spyOn(controller, 'ShowError')
  // Undefined here means that the failed call has cleared the list left by the earlier ones.
  expect(await list({ ...templates, optional: true })).toBeUndefined()
  expect(ShowError).not.toHaveBeenCalled()
  // Without optional, the same failure is reported to the player.
  await list(templates)
  expect(ShowError).toHaveBeenCalledOnce()
})
