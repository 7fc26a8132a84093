/**
 * Opens a picker through the app's own store with nothing chosen, and checks what "Select" stores.
 */
export default {
  errand: async (phone) => {
    await phone.scrollTo('Find your voting station');
    const items = [{ display: 'Cheque' }, { display: 'Savings' }];
    // The index -1 stands for no choice yet. Pressing "Select" without turning the wheel must
    // store 0, the item on show.
    const setUp = phone.exported('PickerActions').setUpPicker({ items, pickerName: 'account', defaultIndex: -1 });
    phone.exported('dispatch')(setUp);
    await phone.route('ShowPicker', 'account');
    await phone.tap('Select');
    await phone.gone('Select');
    // It stood on the first item.
    const { selectedIndex } = phone.exported('getState')().picker.account;
    if (selectedIndex !== 0) throw new Error(`"Select" chose item ${selectedIndex}.`);
  },
};
