import QtQuick
import QtQuick.Layouts
import Tessellane.Artwork
import Tessellane.Components

// How much somebody gives, with what words, and what others gave before.
Column {
    id: view

    required property TipForm form
    readonly property var info: form.info.value

    spacing: 12

    Surface {
        width: parent.width
        implicitHeight: 52
        radius: 16
        color: AppColors.panelBackground
        borderWidth: 1
        borderColor: AppColors.border

        RowLayout {
            anchors { fill: parent; leftMargin: 14; rightMargin: 16 }
            spacing: 10

            Icon { name: "account_balance_wallet"; size: 20 }
            Label {
                Layout.fillWidth: true
                text: Texts.translate("tipBalance")
                elide: Text.ElideRight
            }
            Label {
                text: view.form.needsAccount ? "—" : Texts.formatThousands(view.info.tippableBalance)
                size: 20
                font.weight: 900
            }
        }
    }
    SettingTitle { width: parent.width; text: Texts.translate("tipAmount") }
    Flow {
        width: parent.width
        visible: view.info.presets.length > 0
        spacing: 8

        Repeater {
            model: view.info.presets

            ChoiceChip {
                required property int modelData

                width: Math.max(58, implicitWidth)
                text: modelData
                selected: view.form.preset === modelData
                onClicked: view.form.preset = modelData
            }
        }
    }
    TextInputField {
        width: parent.width
        size: 14
        padding: 14
        placeholderText: Texts.translate("tipCustomAmount")
        inputMethodHints: Qt.ImhDigitsOnly
        lengthLimit: 6
        filter: text => text.replace(/[^0-9]/g, "")
        text: view.form.typedAmount
        onTextChanged: view.form.typedAmount = text
    }
    SettingTitle { width: parent.width; text: Texts.translate("tipMessage") }
    TextBox {
        width: parent.width
        fewestLines: 2
        placeholderText: Texts.translate("tipMessageHint")
        lengthLimit: view.info.messageMaxLength
        text: view.form.message
        onTextChanged: view.form.message = text
    }
    OptionRow {
        isSwitch: true
        isOn: view.form.isAnonymous
        icon.name: "privacy_tip"
        text: Texts.translate("tipAnonymous")
        onClicked: view.form.isAnonymous = !view.form.isAnonymous
    }
    Notice {
        width: parent.width
        visible: text !== ""
        tone: AppColors.warning
        text: view.form.obstacle ? Texts.translate(view.form.obstacle) : ""
    }
    Label {
        width: parent.width
        visible: !view.form.needsAccount
        text: Texts.translate("tipTodayRemaining", {remaining: view.info.todayRemaining, limit: view.info.dailyLimit})
        size: 12.5
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
    SettingTitle {
        width: parent.width
        visible: view.info.recentTips.length > 0
        text: Texts.translate("tipRecent")
    }
    Repeater {
        model: view.info.recentTips
        TipRow { width: view.width }
    }
}
