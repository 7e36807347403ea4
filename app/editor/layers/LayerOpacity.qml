import QtQuick
import QtQuick.Layouts
import Tessellane.Canvas
import Tessellane.Components

// How strongly the active layer shows.
RowLayout {
    id: row

    required property Drawing drawing
    required property real opacityNow

    spacing: 6

    Icon { name: "opacity"; size: 16; color: AppColors.textSecondary }
    Slider {
        Layout.fillWidth: true
        implicitHeight: 32
        text: Texts.translate("editorLayerOpacity")
        stepSize: 0.05
        value: row.opacityNow
        // A drag is one undo step.
        onPressedChanged: {
            if (pressed)
                row.drawing.beginStep()
            else
                row.drawing.endStep()
        }
        onMoved: row.drawing.fadeLayer(value)
    }
    Label {
        Layout.preferredWidth: 34
        text: Math.round(row.opacityNow * 100) + "%"
        size: 12
        color: AppColors.textSecondary
        horizontalAlignment: Text.AlignRight
    }
}
