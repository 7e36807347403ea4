import QtQuick
import Tessellane.Components
import Tessellane.Exports

// What one can choose for a picture or an animation.
Column {
    id: panel

    required property PatternExport work
    readonly property string kind: work.kinds[work.current].id
    readonly property bool isAnimation: kind === "animation.gif"

    spacing: 16

    Column {
        width: parent.width
        visible: panel.kind === "image.framePoster"
        spacing: 8

        SettingTitle { text: Texts.translate("exportImageFrameStyle") }
        ChoiceChips {
            width: parent.width
            options: ["exportFramePresetWood", "exportFramePresetBlack", "exportFramePresetGold"].map(
                (key, value) => ({value, label: Texts.translate(key)}))
            current: panel.work.options.frameThemeIndex
            onChosen: frameThemeIndex => panel.work.change({frameThemeIndex})
        }
    }
    SettingSlider {
        width: parent.width
        title: Texts.translate(panel.isAnimation ? "gifExportDialogPixelSize" : "exportImagePixelSize")
        from: 1
        to: panel.isAnimation ? 16 : 50
        stepSize: 1
        value: panel.work.options.pixelSize
        onMoved: pixelSize => panel.work.change({pixelSize})
    }
    SettingSlider {
        width: parent.width
        visible: panel.kind === "image.blurPoster"
        title: Texts.translate("exportImageBlurStrength")
        to: 40
        stepSize: 1
        value: panel.work.options.blur
        onMoved: blur => panel.work.change({blur})
    }
    OptionRow {
        visible: panel.isAnimation
        isSwitch: true
        isOn: panel.work.options.loop
        icon.name: "repeat"
        text: Texts.translate("gifExportDialogLoop")
        onClicked: panel.work.change({loop: !isOn})
    }
}
