import QtQuick
import Tessellane.Api
import Tessellane.Components
import Tessellane.Console

// What administrators do with an account as a whole.
AccountSection {
    id: section

    required property ShownAccount account
    readonly property var user: account.record?.user
    readonly property bool isBanned: user?.status === 2
    readonly property bool isOwn: account.userUuid === Auth.uuid

    signal creditsWanted()

    function askForBan() {
        const name = user.nickname || user.username
        const question = Texts.translate(isBanned ? "adminUserUnbanConfirm" : "adminUserBanConfirm", {name})
        const wanted = !isBanned
        Layers.confirm({
            title: Texts.translate(wanted ? "adminBan" : "adminUnban"),
            message: wanted && isOwn ? Texts.translate("adminBanYourself") : question,
            confirmLabel: Texts.translate(wanted ? "adminBan" : "adminUnban"),
            destructive: wanted
        }, () => account.setBanned(wanted))
    }

    symbol: "admin_panel_settings"
    title: Texts.translate("adminUserAccountActions")

    Flow {
        width: parent.width
        spacing: 8

        AdminActionButton {
            text: Texts.translate(section.isBanned ? "adminUnban" : "adminBan")
            icon.name: section.isBanned ? "lock_open" : "block"
            color: section.isBanned ? AppColors.success : AppColors.danger
            loading: section.account.changing.subjects.includes("ban")
            enabled: !section.account.busy
            onClicked: section.askForBan()
        }
        AdminActionButton {
            text: Texts.translate("adminRoleLabel")
            icon.name: "shield"
            color: AccountLooks.adminTone
            enabled: !section.account.busy
            onClicked: Layers.open("Tessellane.Console/RoleDialog", {account: section.account, isOwn: section.isOwn})
        }
        AdminActionButton {
            text: Texts.translate("adminUserResetPassword")
            icon.name: "key"
            color: Theme.shade("#00796B", "#4DB6AC")
            enabled: !section.account.busy
            onClicked: Layers.open("Tessellane.Console/NewPasswordDialog", {account: section.account})
        }
        AdminActionButton {
            text: Texts.translate("creditTitle")
            icon.name: "monetization_on"
            color: AppColors.warning
            enabled: !section.account.busy
            onClicked: section.creditsWanted()
        }
    }
}
