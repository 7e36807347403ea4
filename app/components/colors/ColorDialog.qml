import QtQuick
import Tessellane.Components

// Lets the user make a colour. Answers with it, as 0xAARRGGBB, unless there is another result.
InputDialog {
    id: dialog

    property color initial: "black"
    property bool hasAlpha: true
    property var result: own.argb
    // What else there is to set.
    property alias details: details.data

    readonly property alias mixed: own
    property bool showsNumbers: false

    preferredWidth: 480
    contentSpacing: 12
    title: Texts.translate("editorCustomColor")
    confirmIcon: "check"
    onConfirmed: closeWith(result)

    // Nobody would see what he picks if it stayed transparent.
    MixedColor { id: own; color: Qt.alpha(dialog.initial, dialog.initial.a || 1) }

    ColorField {
        width: parent.width
        implicitHeight: Math.max(100, Math.min(200, dialog.windowHeight * 0.28))
        mixed: own
    }
    HueSlider { width: parent.width; mixed: own }
    ColorSummary {
        width: parent.width
        mixed: own
        before: dialog.initial
        isOpen: dialog.showsNumbers
        onClicked: dialog.showsNumbers = !dialog.showsNumbers
    }
    ColorNumbers {
        width: parent.width
        visible: dialog.showsNumbers
        mixed: own
        hasAlpha: dialog.hasAlpha
    }
    Column {
        id: details
        width: parent.width
        visible: children.length > 0
        spacing: 12
    }
    Label { text: Texts.translate("editorPresetColors"); size: 13; font.weight: 700 }
    ReadyColors { width: parent.width; mixed: own }
}
