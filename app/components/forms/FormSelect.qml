import QtQuick
import Tessellane.Components

// One of many answers in a Form, each {value, label}, which a menu offers.
Column {
    id: field

    required property string name
    property alias label: caption.text
    property alias options: select.options
    property alias hint: select.hint
    readonly property FormEntry entry: FormEntry { control: field; name: field.name }

    width: parent?.width ?? 0
    spacing: 6

    FieldLabel { id: caption; isTitle: field.entry.view?.titlesFields ?? false }
    SelectField {
        id: select
        width: parent.width
        current: field.entry.value
        invalid: field.entry.errorText !== ""
        Accessible.description: field.label
        onChosen: value => field.entry.set(value)
    }
    FieldFoot { width: parent.width; errorText: field.entry.errorText }
}
