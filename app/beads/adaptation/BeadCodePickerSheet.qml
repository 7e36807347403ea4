import QtQuick
import Tessellane.Components

// Offers the colours of a colour system. Answers with the code of one.
BottomSheet {
    id: sheet

    // Each is {code, color}.
    required property var colors
    property string current

    maximumShare: 0.7
    hasCloseButton: true

    list: SwatchGrid {
        id: grid
        anchors { fill: parent; leftMargin: 16; rightMargin: 16 }
        bottomMargin: 16
        focus: true
        cellWidth: Math.floor(width / 6)
        cellHeight: cellWidth
        model: sheet.colors
        Component.onCompleted: currentIndex = Math.max(0, sheet.colors.findIndex(entry => entry.code === sheet.current))
        onHeightChanged: positionViewAtIndex(currentIndex, GridView.Center)

        delegate: SwatchButton {
            id: cell

            required property var modelData
            readonly property bool isCurrent: modelData.code === sheet.current

            width: grid.cellWidth
            height: grid.cellHeight
            padding: 4
            focusRadius: 15
            text: modelData.code
            Accessible.checkable: true
            Accessible.checked: isCurrent
            onClicked: sheet.closeWith(modelData.code)

            contentItem: Surface {
                radius: 12
                color: cell.modelData.color
                borderWidth: cell.isCurrent ? 2 : 1
                borderColor: cell.isCurrent ? AppColors.accent : Qt.alpha(AppColors.border, 0.6)

                Label {
                    anchors { fill: parent; margins: 4 }
                    text: cell.text
                    size: 11
                    font.weight: 800
                    fontSizeMode: Text.Fit
                    minimumPointSize: 5
                    horizontalAlignment: Text.AlignHCenter
                    color: Ink.on(parent.color)
                }
            }
        }
    }
}
