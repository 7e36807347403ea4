import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// A colour to set. Pressing it opens the numbers that mix it.
Column {
    id: row

    property alias text: button.text
    // 0xAARRGGBB
    property alias argb: own.argb
    property bool isOpen: false

    signal chosen(argb: real)

    width: parent.width

    MixedColor { id: own }

    ChoiceRow {
        id: button
        width: parent.width
        horizontalPadding: 8
        verticalPadding: 6
        radius: 10
        Accessible.description: "#" + own.hex
        onClicked: row.isOpen = !row.isOpen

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
            Label { Layout.fillWidth: true; text: button.text; elide: Text.ElideRight }
            Icon { name: row.isOpen ? "expand_less" : "expand_more"; size: 20; color: AppColors.textSecondary }
        }
    }
    ColorNumbers {
        x: 8
        width: parent.width - 16
        visible: row.isOpen
        mixed: own
        onEdited: row.chosen(own.argb)
    }
}
