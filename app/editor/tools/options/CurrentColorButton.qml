import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// The colour that tools paint with, and the way to another one.
OptionColorButton {
    required property Drawing drawing

    color: Tools.color
    text: Texts.translate("editorSelectColor")
    onClicked: ColorChoice.open(drawing, text)
}
