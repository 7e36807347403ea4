import QtQuick
import Tessellane.Components

// One of a few answers in a Form, each {value, label}.
Column {
    id: field

    required property string name
    property alias label: caption.text
    property alias options: choice.options
    readonly property FormEntry entry: FormEntry { control: field; name: field.name }

    width: parent?.width ?? 0
    spacing: 8

    FieldLabel { id: caption; isTitle: field.entry.view?.titlesFields ?? false }
    ChoiceChips {
        id: choice
        width: parent.width
        current: field.entry.value
        onChosen: value => field.entry.set(value)
    }
    FieldFoot { width: parent.width; errorText: field.entry.errorText }
}
