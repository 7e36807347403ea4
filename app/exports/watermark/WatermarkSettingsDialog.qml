import QtQuick
import Tessellane.Api
import Tessellane.Components
import Tessellane.Exports

// What pattern sheets tell of their maker. Answers with the fields of their settings that say so.
InputDialog {
    id: dialog

    // The settings of a sheet.
    required property var sheet

    readonly property var user: Auth.state.user
    readonly property string userAvatar: user?.avatar ?? ""
    property bool isShown: sheet.showWatermark
    property string type: sheet.watermarkType
    property string avatarPath: sheet.customWatermarkAvatarPath ?? ""
    property string avatarUrl: sheet.customWatermarkAvatarUrl ?? ""
    readonly property bool isCustom: isShown && type === "custom"

    function chooseCustom() {
        type = "custom"
        if (!nameField.text.trim() && user)
            nameField.text = user.nickname
        if (!avatarPath && !avatarUrl)
            avatarUrl = userAvatar
    }
    function takeProfile() {
        nameField.text = user.nickname || nameField.text
        subtitleField.text = (user.signature ?? "").trim()
        if (userAvatar) {
            avatarUrl = userAvatar
            avatarPath = ""
        }
    }

    Component.onCompleted: if (type === "custom") chooseCustom()
    preferredWidth: 380
    contentSpacing: 12
    title: Texts.translate("blueprintWatermarkSection")
    confirmText: Texts.translate("exportDone")
    onConfirmed: closeWith({
        showWatermark: isShown,
        watermarkType: type,
        customWatermarkText: nameField.text.trim(),
        customWatermarkSubtitle: subtitleField.text.trim(),
        customWatermarkAvatarPath: avatarPath,
        customWatermarkAvatarUrl: avatarUrl
    })

    WatermarkAvatar { id: avatar; path: dialog.avatarPath; url: dialog.avatarUrl }

    OptionRow {
        isSwitch: true
        isOn: dialog.isShown
        icon.name: "branding_watermark"
        text: Texts.translate("blueprintWatermarkShow")
        onClicked: dialog.isShown = !isOn
    }
    SettingTitle { visible: dialog.isShown; text: Texts.translate("blueprintWatermarkType") }
    ChoiceChips {
        width: parent.width
        visible: dialog.isShown
        options: [{value: "appDefault", label: Texts.translate("blueprintWatermarkDefault")},
                  {value: "custom", label: Texts.translate("blueprintWatermarkCustom")}]
        current: dialog.type
        onChosen: type => type === "custom" ? dialog.chooseCustom() : dialog.type = type
    }
    OutlinedButton {
        width: parent.width
        visible: dialog.isCustom
        enabled: !!dialog.user
        icon.name: "sync"
        text: Texts.translate("blueprintWatermarkUseMyProfile")
        onClicked: dialog.takeProfile()
    }
    Row {
        width: parent.width
        visible: dialog.isCustom
        spacing: 12

        SettingTitle { anchors.verticalCenter: parent.verticalCenter; text: Texts.translate("blueprintWatermarkAvatar") }
        Surface {
            anchors.verticalCenter: parent.verticalCenter
            width: 36
            height: 36
            radius: 8
            color: AppColors.panelBackground
            borderWidth: 1
            borderColor: AppColors.border

            Icon { anchors.centerIn: parent; name: "person"; size: 20; color: AppColors.textSecondary }
            PictureView { anchors.fill: parent; radius: 8; image: avatar.image }
        }
        OutlinedButton {
            anchors.verticalCenter: parent.verticalCenter
            width: Math.min(implicitWidth, parent.width - x)
            text: Texts.translate("blueprintWatermarkChangeAvatar")
            onClicked: Watermark.pickAvatar(path => {
                if (path) {
                    dialog.avatarPath = path
                    dialog.avatarUrl = ""
                }
            })
        }
    }
    TextInputField {
        id: nameField
        width: parent.width
        visible: dialog.isCustom
        padding: 10
        size: 14
        label: Texts.translate("blueprintWatermarkText")
        placeholderText: Texts.translate("blueprintWatermarkTextHint")
        text: dialog.sheet.customWatermarkText
    }
    TextInputField {
        id: subtitleField
        width: parent.width
        visible: dialog.isCustom
        padding: 10
        size: 14
        label: Texts.translate("blueprintWatermarkSubtitle")
        placeholderText: Texts.translate("blueprintWatermarkSubtitleHint")
        text: dialog.sheet.customWatermarkSubtitle
    }
}
