import QtQuick
import Tessellane.Components

// Lets the user mix the colour of a bead, and answers with it, like "#FF0000".
InputDialog {
    id: dialog

    property color initial: "black"

    preferredWidth: 480
    contentSpacing: 12
    title: Texts.translate("beadCustomPickColor")
    confirmIcon: "check"
    onConfirmed: closeWith("#" + own.hex)

    MixedColor { id: own; color: dialog.initial }

    ColorField {
        width: parent.width
        implicitHeight: Math.max(100, Math.min(200, dialog.windowHeight * 0.28))
        mixed: own
    }
    HueSlider { width: parent.width; mixed: own }
    Swatch { width: parent.width; height: 36; radius: 10; color: own.color }
    ColorNumbers { width: parent.width; mixed: own; hasAlpha: false }
}
