import QtQuick
import QtQuick.Layouts
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// The colours in one line, for windows without a place for the panel, with the way to the sheet that has them all.
Rectangle {
    id: strip

    required property Drawing drawing

    function openSheet() {
        ColorChoice.open(drawing)
    }

    implicitHeight: 64
    color: WorkspaceColors.cardBackground

    OfferedColors { id: offered; drawing: strip.drawing }

    BareButton {
        id: grip
        width: parent.width
        height: 12
        scheme: WorkspaceColors
        focusGap: 0 // a ring around it would be cut at the edges of the window
        text: Texts.translate("editorSelectColor")
        onClicked: strip.openSheet()

        contentItem: Item {
            Rectangle {
                anchors.centerIn: parent
                width: 32
                height: 3
                radius: 2
                color: Tools.color
                border { width: 0.5; color: "#4DFFFFFF" }
            }
        }
        DragHandler {
            target: null
            xAxis.enabled: false
            onActiveTranslationChanged: if (activeTranslation.y < -20) strip.openSheet()
        }
    }
    RowLayout {
        anchors { fill: parent; topMargin: grip.height; leftMargin: 8; rightMargin: 8 }
        spacing: 6

        PenQuickBar {}
        OptionGroupDivider { isBetween: true }
        ColorGrid {
            id: list

            Layout.fillWidth: true
            Layout.fillHeight: true
            flow: GridView.FlowTopToBottom
            // An odd number of colours around the one in the middle: so none is cut at the ends.
            cellWidth: width / Math.max(1, 2 * Math.floor((width / 38 - 1) / 2) + 1)
            cellHeight: height
            colors: offered
            inkColor: WorkspaceColors.textSecondary
            emptyText: Texts.translate("editorNoColorsChooseGroupWhenCreatingCanvas")
            // The current colour stays in the middle.
            highlightRangeMode: GridView.ApplyRange
            preferredHighlightBegin: (width - cellWidth) / 2
            preferredHighlightEnd: (width + cellWidth) / 2
            onPicked: index => Tools.paint = offered.take(index)

            SidewaysWheel { flickable: list }

            delegate: RoundColorCell {
                width: list.cellWidth
                height: list.cellHeight
                circleSize: 26
                onPressAndHold: {
                    Tools.paint = offered.take(index)
                    Tools.change({tool: "bucket"})
                }
            }
        }
        OptionIconButton {
            implicitWidth: 34
            implicitHeight: 26
            fillColor: scheme.panelBackground
            icon.name: "keyboard_arrow_up"
            text: Texts.translate("editorColorGroup")
            onClicked: strip.openSheet()
        }
    }
}
