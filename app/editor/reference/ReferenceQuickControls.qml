import QtQuick
import QtQuick.Layouts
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
    RowLayout {
        x: 8
        width: parent.width - 16
        height: 40
        spacing: 12

        Icon { name: "opacity"; size: 19; color: AppColors.textSecondary }
        Label { Layout.fillWidth: true; text: Texts.translate("refImageOpacity"); font.weight: 600 }
        Label { text: Math.round(100 * sheet.reference.opacity) + "%" }
    }
    Slider {
        width: parent.width
        text: Texts.translate("refImageOpacity")
        from: 0.1
        to: 1
        value: sheet.reference.opacity
        onMoved: ReferenceImageStore.change({opacity: value})
    }
}
