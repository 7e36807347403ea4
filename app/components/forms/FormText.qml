import QtQuick
import Tessellane.Components

// A few lines of a Form.
FocusScope {
    id: field

    required property string name
    property alias label: caption.text
    property alias text: box.text
    property alias placeholderText: box.placeholderText
    property alias fewestLines: box.fewestLines
    property alias lengthLimit: box.lengthLimit
    property bool showsCounter: true
    // What a screen reader calls it.
    property string spokenName: label || placeholderText
    readonly property FormEntry entry: FormEntry { control: field; name: field.name }

    width: parent?.width ?? 0
    implicitHeight: column.height

    Column {
        id: column
        width: parent.width
        spacing: 6

        FieldLabel {
            id: caption
            isTitle: field.entry.view?.titlesFields ?? false
            isInvalid: box.invalid
            isFocused: box.activeFocus
        }
        TextBox {
            id: box
            width: parent.width
            focus: true
            text: field.entry.value ?? ""
            onTextChanged: field.entry.set(text)
            invalid: field.entry.errorText !== ""
            Component.onCompleted: cursorPosition = length
            Accessible.name: field.spokenName
            Accessible.description: field.entry.errorText
            Speech.text: field.entry.errorText
        }
        FieldFoot {
            width: parent.width
            errorText: field.entry.errorText
            length: box.length
            lengthLimit: field.showsCounter ? box.lengthLimit : 0
        }
    }
}
