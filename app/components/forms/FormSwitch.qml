import Tessellane.Components

// Something in a Form that is on or off: true or false, or 1 or 0 where the server counts so.
OptionRow {
    id: row

    required property string name
    readonly property FormEntry entry: FormEntry { control: row; name: row.name }

    isSwitch: true
    isOn: Boolean(entry.value)
    onClicked: entry.set(typeof entry.value === "number" ? Number(!isOn) : !isOn)
}
