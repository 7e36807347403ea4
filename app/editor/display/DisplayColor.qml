import QtQuick
import Tessellane.Canvas
import Tessellane.Components

// A colour of the canvas.
ColorSetting {
    // Its name in CanvasDisplay.settings.
    required property string setting

    argb: CanvasDisplay.settings[setting]
    onChosen: argb => CanvasDisplay.change({[setting]: argb})
}
