import QtQuick
import Tessellane.Components
import Tessellane.Account

// A field of an AccountForm. Enter goes on to the next one.
TextInputField {
    id: field

    required property AccountForm form // the page of a dialog may take it away before the dialog has closed
    required property string name
    property Item next
    readonly property string fault: form?.faults[name] ?? ""

    size: 14
    padding: 14
    iconSize: 18
    iconColor: AppColors.accent
    text: form?.typed[name] ?? ""
    errorText: fault ? Texts.translate(fault) : ""
    onTextChanged: form?.type(name, text)
    onAccepted: next?.forceActiveFocus(Qt.TabFocusReason)

    Connections {
        target: field.form
        function onRefused(name) {
            if (name === field.name)
                field.forceActiveFocus(Qt.OtherFocusReason)
        }
    }
}
