import QtQuick
import Tessellane.Components

// Lets the user make a colour. Answers with it, as 0xAARRGGBB, unless there is another result.
ColorMixingDialog {
    id: dialog

    property bool hasAlpha: true
    property var result: mixed.argb
    // What else there is to set.
    property alias details: details.data

    property bool showsNumbers: false

    title: Texts.translate("editorCustomColor")
    onConfirmed: closeWith(result)

    ColorSummary {
        width: parent.width
        mixed: dialog.mixed
        before: dialog.initial
        isOpen: dialog.showsNumbers
        onClicked: dialog.showsNumbers = !dialog.showsNumbers
    }
    ColorNumbers {
        width: parent.width
        visible: dialog.showsNumbers
        mixed: dialog.mixed
        hasAlpha: dialog.hasAlpha
    }
    Column {
        id: details
        width: parent.width
        visible: children.length > 0
        spacing: 12
    }
    BlockSectionLabel { text: Texts.translate("editorPresetColors") }
    ReadyColors { width: parent.width; mixed: dialog.mixed }
}
