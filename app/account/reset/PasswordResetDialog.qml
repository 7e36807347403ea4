import QtQuick
import Tessellane.Components
import Tessellane.Account

// Lets somebody choose a new password with a code that comes by e-mail.
LayerDialog {
    id: dialog

    required property PasswordReset form

    onOpened: emailFields.firstField.forceActiveFocus()

    title: Texts.translate("authForgotPasswordTitle")
    preferredWidth: 440
    radius: 20
    contentSpacing: 14
    actions: [
        TextButton {
            text: Texts.translate("cancel")
            enabled: !resetButton.loading
            onClicked: dialog.close()
        },
        FilledButton {
            id: resetButton
            text: Texts.translate("authResetPassword")
            textWeight: 700
            loading: dialog.form?.sending.running ?? false
            onClicked: dialog.form.submit()
        }
    ]

    Connections {
        target: dialog.form
        function onSucceeded() { dialog.close() }
    }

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
        form: dialog.form
        label: Texts.translate("authNewPassword")
        hint: Texts.translate("authNewPasswordHint")
        onAccepted: if (!resetButton.loading) dialog.form.submit()
    }
    FailureBox {
        width: parent.width
        form: dialog.form
    }
}
