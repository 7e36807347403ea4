import QtQuick
import Tessellane.Components

// A line of a Form.
TextInputField {
    id: line

    required property string name
    // Enter goes on to this one.
    property Item next
    readonly property FormEntry entry: FormEntry { control: line; name: line.name }

    function goOn(event: var) {
        event.accepted = Boolean(next)
        next?.forceActiveFocus(Qt.TabFocusReason)
    }

    width: parent?.width ?? 0
    size: 14
    padding: 14
    iconSize: 18
    iconColor: AppColors.accent
    labelIsTitle: entry.view?.titlesFields ?? false
    text: entry.value ?? ""
    errorText: entry.errorText
    onTextChanged: entry.set(text)
    Accessible.description: entry.errorText
    Keys.onReturnPressed: event => goOn(event)
    Keys.onEnterPressed: event => goOn(event)
}
