import QtQuick
import Tessellane.Canvas
import Tessellane.Components

// The colour that tools paint with, and the way to another one.
ColorSwatchButton {
    required property Drawing drawing

    color: Tools.color
    text: Texts.translate("editorSelectColor")
    onClicked: Layers.open("Tessellane.Editor/ColorSheet", {drawing},
                           picked => { if (picked) Tools.color = picked })
}
