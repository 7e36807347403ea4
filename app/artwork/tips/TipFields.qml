import QtQuick
import QtQuick.Layouts
import Tessellane.Artwork
import Tessellane.Components

// How much somebody gives, with what words, and what others gave before.
Column {
    id: view

    required property TipForm form
    readonly property var info: form.tips.info.value
    readonly property bool titlesFields: true

    spacing: 12

    Surface {
        width: parent.width
        implicitHeight: Math.max(52, balance.height + 16)
        radius: 16
        color: AppColors.panelBackground
        borderWidth: 1
        borderColor: AppColors.border

        RowLayout {
            anchors { fill: parent; leftMargin: 14; rightMargin: 16 }
            spacing: 10

            Icon { name: "account_balance_wallet"; size: 20 }
            Label {
                id: balance
                Layout.fillWidth: true
                text: Texts.translate("tipBalance")
                wrapMode: Text.Wrap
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
                selected: view.form.values.preset === modelData && !view.form.values.typedAmount
                onClicked: {
                    view.form.set("typedAmount", "")
                    view.form.set("preset", modelData)
                }
            }
        }
    }
    FormNumber {
        name: "typedAmount"
        placeholderText: Texts.translate("tipCustomAmount")
        onTextEdited: view.form.set("preset", 0)
    }
    FormText {
        name: "message"
        fewestLines: 2
        label: Texts.translate("tipMessage")
        placeholderText: Texts.translate("tipMessageHint")
        lengthLimit: view.info.messageMaxLength
        showsCounter: false
    }
    FormSwitch {
        name: "isAnonymous"
        icon.name: "privacy_tip"
        text: Texts.translate("tipAnonymous")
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
