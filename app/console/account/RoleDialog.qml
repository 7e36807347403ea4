import QtQuick
import Tessellane.Components
import Tessellane.Console

// Makes somebody an administrator, or takes that back.
FormDialog {
    id: dialog

    required property ShownAccount account
    property bool isOwn: false

    title: Texts.translate("adminUserSetRole")
    form: RoleForm { id: entries; account: dialog.account }

    CodeChoice {
        name: "role"
        codes: [1, 2].map(role => ({value: role, label: AccountLooks.roleText(role)}))
    }
    Notice {
        width: parent.width
        visible: dialog.isOwn && entries.values.role !== 2
        tone: AppColors.warning
        text: Texts.translate("adminLeaveConsole")
    }
    FormFailure {}
}
