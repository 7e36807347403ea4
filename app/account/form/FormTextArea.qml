import QtQuick
import Tessellane.Components
import Tessellane.Account

// A field of an AccountForm for a few lines.
TextBox {
    id: field

    required property AccountForm form // the page of a dialog may take it away before the dialog has closed
    required property string name
    readonly property string fault: form?.faults[name] ?? ""

    bottomInset: foot.height + 4
    text: form?.typed[name] ?? ""
    Component.onCompleted: cursorPosition = length
    onTextChanged: form?.type(name, text)
    invalid: fault !== ""
    Accessible.description: faultLabel.text

    Connections {
        target: field.form
        function onRefused(name) {
            if (name === field.name)
                field.forceActiveFocus(Qt.OtherFocusReason)
        }
    }
    Row {
        id: foot
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }

        Label {
            id: faultLabel
            width: parent.width - counter.width
            text: field.fault ? Texts.translate(field.fault) : ""
            size: 12
            color: AppColors.danger
            wrapMode: Text.Wrap
        }
        Label {
            id: counter
            text: field.length + "/" + field.lengthLimit
            size: 12
            color: AppColors.textSecondary
        }
    }
}
