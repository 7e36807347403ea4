import QtQuick
import QtQuick.Layouts
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// The colours beside the canvas.
ColumnLayout {
    id: panel

    required property Drawing drawing

    signal collapsed()

    spacing: 0

    OfferedColors {
        id: offered
        drawing: panel.drawing
        query: search.text
    }

    RowLayout {
        Layout.margins: 8
        Layout.leftMargin: 12
        spacing: 4

        Label {
            text: Texts.translate("editorColorGroup")
            size: 13
            font.weight: 600
            elide: Text.ElideRight
            Layout.maximumWidth: 110
        }
        Label {
            Layout.fillWidth: true
            text: `(${offered.total})`
            size: 11
            color: AppColors.textSecondary
        }
        ColorFilterButton {}
        PanelButton {
            implicitWidth: 28
            implicitHeight: 28
            radius: 6
            iconSize: 18
            fillColor: Qt.alpha(color, 0.08)
            icon.name: "chevron_right"
            text: Texts.translate("editorCollapseToolbar")
            Accessible.description: Texts.translate("editorColorGroup")
            onClicked: panel.collapsed()
        }
    }
    OtherBeadsNote {
        Layout.fillWidth: true
        Layout.margins: 8
        Layout.topMargin: 0
    }
    SearchInputField {
        id: search
        Layout.fillWidth: true
        Layout.margins: 8
        Layout.topMargin: 0
        size: 12
        padding: 6
        leftPadding: 30
        iconSize: 16
        placeholderText: Texts.translate("editorSearchColor")
        onAccepted: {
            const row = text.trim() ? offered.foundRow() : -1
            if (row < 0)
                return
            grid.picked(row)
            Speech.say(Tools.paint.code)
        }
    }
    Divider { Layout.fillWidth: true }
    ColorGrid {
        id: grid

        Layout.fillWidth: true
        Layout.fillHeight: true
        leftMargin: 8
        topMargin: 8
        bottomMargin: 10
        cellWidth: Math.floor((width - 16) / 5)
        cellHeight: cellWidth + 18
        colors: offered
        canMove: true
        onPicked: index => Tools.paint = offered.take(index)

        delegate: ColorCell {
            id: cell

            required property string usage

            width: grid.cellWidth
            height: grid.cellHeight
            padding: 2
            focusRadius: 8
            Accessible.checkable: true
            Accessible.checked: isCurrent

            Surface {
                id: swatch
                width: parent.width
                height: width
                radius: 6
                color: cell.color
                borderWidth: cell.isCurrent || cell.isTarget ? 2 : 1
                borderColor: cell.isCurrent ? AppColors.accent
                                            : Qt.alpha(cell.isTarget ? AppColors.accent : AppColors.textPrimary,
                                                       cell.isTarget || cell.hovered ? 0.6 : 0.16)

                UsageBadge {
                    anchors { right: parent.right; bottom: parent.bottom; margins: 1.5 }
                    text: cell.usage
                }
            }
            Label {
                anchors { left: parent.left; right: parent.right; top: swatch.bottom; topMargin: 1 }
                text: cell.code
                size: 9
                font.weight: cell.isCurrent ? 600 : 400
                color: cell.isCurrent ? AppColors.textPrimary : AppColors.textSecondary
                horizontalAlignment: Text.AlignHCenter
                elide: Text.ElideRight
            }
        }
    }
}
