import QtQuick
import Tessellane.Components
import Tessellane.Editor

// Shows, hides and fades the reference picture.
BottomSheet {
    id: sheet

    readonly property var reference: ReferenceImageStore.state

    title: Texts.translate("editorRefQuickControls")
    hasCloseButton: true

    OptionRow {
        isSwitch: true
        isOn: sheet.reference.visible
        icon.name: isOn ? "image" : "image_not_supported"
        text: Texts.translate("editorRefShow")
        onClicked: ReferenceImageStore.change({visible: !isOn})
    }
    SettingSlider {
        x: 8
        width: parent.width - 16
        title: Texts.translate("refImageOpacity")
        from: 0.1
        to: 1
        value: sheet.reference.opacity
        valueText: Math.round(100 * value) + "%"
        onMoved: value => ReferenceImageStore.change({opacity: value})
    }
}
