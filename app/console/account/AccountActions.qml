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

    component ActionButton: LabelledButton {
        radius: 12
        textWeight: 700
        fillColor: AppColors.tint(color)
        frameColor: Qt.alpha(color, visualFocus ? 1 : 0.22)
    }

    symbol: "admin_panel_settings"
    title: Texts.translate("adminUserAccountActions")

    Flow {
        width: parent.width
        spacing: 8

        ActionButton {
            text: Texts.translate(section.isBanned ? "adminUnban" : "adminBan")
            icon.name: section.isBanned ? "lock_open" : "block"
            color: section.isBanned ? AppColors.success : AppColors.danger
            loading: section.account.changing.subjects.includes("ban")
            enabled: !section.account.busy
            onClicked: section.askForBan()
        }
        ActionButton {
            text: Texts.translate("adminRoleLabel")
            icon.name: "shield"
            color: AccountLooks.adminTone
            enabled: !section.account.busy
            onClicked: Layers.open("Tessellane.Console/RoleDialog", {account: section.account, isOwn: section.isOwn})
        }
        ActionButton {
            text: Texts.translate("adminUserResetPassword")
            icon.name: "key"
            color: Theme.shade("#00796B", "#4DB6AC")
            enabled: !section.account.busy
            onClicked: Layers.open("Tessellane.Console/NewPasswordDialog", {account: section.account})
        }
        ActionButton {
            text: Texts.translate("creditTitle")
            icon.name: "monetization_on"
            color: AppColors.warning
            enabled: !section.account.busy
            onClicked: section.creditsWanted()
        }
    }
}
