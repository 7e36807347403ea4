import QtQuick
import Tessellane.Components
import Tessellane.Account

// Takes another e-mail address and the code that comes there.
FormDialog {
    id: dialog

    onOpened: emailFields.firstField.forceActiveFocus()

    EmailFields {
        id: emailFields
        width: parent.width
        form: dialog.form
        label: Texts.translate("profileNewEmail")
    }
    FormFailure {}
}
