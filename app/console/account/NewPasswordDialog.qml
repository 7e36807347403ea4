import QtQuick
import Tessellane.Components
import Tessellane.Console

// Gives somebody a new password, who then has to be told.
FormDialog {
    id: dialog

    required property ShownAccount account

    title: Texts.translate("adminUserResetPassword")
    onOpened: password.forceActiveFocus()
    form: PasswordForm { account: dialog.account }

    FormLine {
        id: password
        name: "new_password"
        label: Texts.translate("adminUserNewPassword")
        secret: true
    }
    FormFailure {}
}
