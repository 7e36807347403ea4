import QtQuick
import Tessellane.Components
import Tessellane.Warehouse

// How many colours there are, and how many beads of them.
Row {
    id: line

    property string colorsLabel: Texts.translate("beadStatColors")
    property int colors: 0
    property real beads: 0

    spacing: 8

    component Figure: Surface {
        property alias label: name.text
        property alias value: count.value
        property alias unit: count.unit

        width: content.width + 20
        height: 36
        radius: 12
        color: AppColors.panelBackground

        Row {
            id: content
            anchors.centerIn: parent
            spacing: 6

            Label { id: name; anchors.baseline: count.baseline; size: 12; color: AppColors.textSecondary }
            CountWithUnit { id: count; size: 15 }
        }
    }

    Figure { label: line.colorsLabel; value: line.colors }
    Figure { label: Texts.translate("beadStatTotalStock"); value: line.beads; unit: "beadUnitPiece" }
}
