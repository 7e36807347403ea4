import QtQuick
import Tessellane.Components
import Tessellane.Console

// Gives somebody a new password, who then has to be told.
FormDialog {
    id: dialog

    required property ShownAccount account

    title: Texts.translate("adminUserResetPassword")
    form: PasswordForm { account: dialog.account }

    FormLine {
        name: "new_password"
        focus: true
        label: Texts.translate("adminUserNewPassword")
        secret: true
    }
    FormFailure {}
}
