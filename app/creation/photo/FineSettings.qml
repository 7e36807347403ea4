import QtQuick
import Tessellane.Components
import Tessellane.Creation

// What most people leave to the program.
Column {
    id: settings

    required property PhotoPattern photo
    readonly property var values: photo.settings

    spacing: 16

    Column {
        width: parent.width
        spacing: 8

        SettingTitle { text: Texts.translate("imageToPixelStyle") }
        ChoiceChips {
            width: parent.width
            options: [
                {value: "auto", label: Texts.translate("imageToPixelStyleAuto")},
                {value: "photo", label: Texts.translate("imageToPixelStylePhoto")},
                {value: "flat", label: Texts.translate("imageToPixelStyleFlat")},
                {value: "gradient", label: Texts.translate("imageToPixelStyleGradient")}
            ]
            current: settings.values.style
            onChosen: style => settings.photo.change({style})
        }
    }
    SettingSlider {
        width: parent.width
        title: Texts.translate("imageToPixelColorBudget")
        to: 64
        stepSize: 4
        value: settings.values.colorBudget
        valueText: value || Texts.translate("imageToPixelStyleAuto")
        onMoved: colorBudget => settings.photo.change({colorBudget})
    }
    SettingSlider {
        width: parent.width
        title: Texts.translate("imageToPixelCleanupLevel")
        to: 10
        stepSize: 1
        value: settings.values.cleanupLevel
        valueText: value || Texts.translate("imageToPixelStyleAuto")
        onMoved: cleanupLevel => settings.photo.change({cleanupLevel})
    }
    Item {
        width: parent.width
        height: background.height

        // Its text begins where the others do.
        OptionRow {
            id: background
            x: -leftPadding
            width: parent.width + leftPadding + rightPadding
            isSwitch: true
            isOn: settings.values.autoRemoveBackground
            icon.name: "content_cut"
            text: Texts.translate("imageToPixelAutoRemoveBackground")
            detail: settings.photo.lacksBackground ? Texts.translate("imageToPixelNoBackground") : ""
            onClicked: settings.photo.change({autoRemoveBackground: !isOn})
        }
    }
}
