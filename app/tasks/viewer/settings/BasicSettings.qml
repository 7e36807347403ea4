import QtQuick
import Tessellane.Components
import Tessellane.Tasks

// What the board shows besides the beads.
Column {
    id: page

    required property BeadViewer viewer
    readonly property var settings: viewer.display.settings

    function setStep(text: string) {
        const isNumber = /^\d+$/.test(text.trim())
        const step = Number(text)
        field.errorText = !isNumber ? Texts.translate("beadViewerSectionSpacingInvalidError")
            : step < 1 || step > 200 ? Texts.translate("beadViewerSectionSpacingRangeError", {min: 1, max: 200}) : ""
        if (field.errorText !== "")
            return
        viewer.display.change({majorStep: step})
        field.text = step
    }

    spacing: 4

    component Switch: Column {
        required property string setting
        property alias text: row.text
        property alias symbol: row.icon.name
        property alias hint: hint.text

        width: parent.width
        spacing: -10 // the hint belongs to the text of the row

        OptionRow {
            id: row
            isSwitch: true
            isOn: page.settings[parent.setting]
            onClicked: page.viewer.display.change({[parent.setting]: !isOn})
        }
        Label {
            id: hint
            x: 39
            width: parent.width - x - 48
            visible: text !== ""
            bottomPadding: 6
            size: 12
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
    }

    Label {
        width: parent.width
        text: page.viewer.name
        font.weight: 700
        elide: Text.ElideRight
    }
    Switch { setting: "showRuler"; symbol: "straighten"; text: Texts.translate("editorShowRuler") }
    Switch { setting: "showCrosshair"; symbol: "my_location"; text: Texts.translate("beadViewerShowCrosshair") }
    Switch {
        visible: page.settings.showCrosshair
        setting: "persistentCrosshair"
        symbol: "push_pin"
        text: Texts.translate("beadViewerPersistentCrosshair")
        hint: Texts.translate("beadViewerPersistentCrosshairHint")
    }
    Switch {
        setting: "autoSelectColorOnHover"
        symbol: "colorize"
        text: Texts.translate("beadViewerAutoSelectColorOnHover")
        hint: Texts.translate("beadViewerAutoSelectColorOnHoverHint")
    }
    SettingTitle { width: parent.width; topPadding: 8; text: Texts.translate("beadViewerSectionSpacing") }
    ChoiceChips {
        width: parent.width
        options: [5, 8, 10, 12, 16, 20].map(step => ({value: step, label: `${step} × ${step}`}))
        current: page.settings.majorStep
        onChosen: step => page.setStep(String(step))
    }
    TextInputField {
        id: field
        width: parent.width
        padding: 12
        size: 14
        label: Texts.translate("beadViewerCustomSectionSpacing")
        placeholderText: Texts.translate("beadViewerCustomSectionSpacingHint", {min: 1, max: 200})
        inputMethodHints: Qt.ImhDigitsOnly
        selectsOnFocus: true
        Keys.onReturnPressed: page.setStep(text) // and no further, or the dialog would close
        Keys.onEnterPressed: page.setStep(text)
        trailing: TextButton {
            text: Texts.translate("editorApply")
            onClicked: page.setStep(field.text)
        }
        Component.onCompleted: text = page.settings.majorStep
    }
    SettingTitle { width: parent.width; topPadding: 8; text: Texts.translate("beadViewerKeysTitle") }
    Label {
        width: parent.width
        text: Texts.translate("beadViewerKeys")
        size: 13
        leading: 1.5
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
}
