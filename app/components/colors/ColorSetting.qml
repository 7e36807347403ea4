import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// A colour to set. Pressing it opens the dialog that mixes it.
ChoiceRow {
    id: row

    // 0xAARRGGBB
    property alias argb: own.argb

    signal chosen(argb: real)

    // Opens that dialog, or another one for it.
    property var mix: () => Layers.open("Tessellane.Components/ColorDialog", {title: text, initial: own.color},
                                        argb => { if (argb !== undefined) chosen(argb) })

    width: parent.width
    horizontalPadding: 8
    verticalPadding: 6
    radius: 10
    Accessible.description: "#" + own.hex
    onClicked: mix()

    contentItem: RowLayout {
        spacing: 12

        CheckerBackground {
            implicitWidth: 24
            implicitHeight: 24
            radius: 6
            cellSize: 6

            Surface {
                anchors.fill: parent
                radius: 6
                color: own.color
                borderWidth: 1
                borderColor: AppColors.border
            }
        }
        Label { Layout.fillWidth: true; text: row.text; wrapMode: Text.Wrap }
        Icon { name: "palette"; size: 20; color: AppColors.textSecondary }
    }

    MixedColor { id: own }
}
