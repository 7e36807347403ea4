import QtQuick
import Tessellane.Components
import Tessellane.Account

// Lets somebody choose a new password with a code that comes by e-mail.
FormDialog {
    id: dialog

    onOpened: emailFields.firstField.forceActiveFocus()

    title: Texts.translate("authForgotPasswordTitle")
    sendLabel: Texts.translate("authResetPassword")

    Label {
        width: parent.width
        text: Texts.translate("authForgotPasswordDesc")
        size: 13
        leading: 1.55
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
    EmailFields {
        id: emailFields
        width: parent.width
        form: dialog.form
        next: passwords.firstField
    }
    NewPasswordFields {
        id: passwords
        width: parent.width
        label: Texts.translate("authNewPassword")
        hint: Texts.translate("authNewPasswordHint")
    }
    FormFailure {}
}
