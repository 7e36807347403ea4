import QtQuick
import Tessellane.Components
import Tessellane.Console

// An ExpiryDateField of a Form.
ExpiryDateField {
    id: field

    required property string name
    readonly property FormEntry entry: FormEntry { control: field; name: field.name }

    width: parent?.width ?? 0
    value: entry.value ?? ""
    onEdited: value => entry.set(value)
}
