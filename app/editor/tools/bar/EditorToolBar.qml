import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// A button for each tool, in columns that scroll when they get less height than they want.
Item {
    id: bar

    required property Drawing drawing
    property int columns: 1
    property bool showsNames: false
    property Item hintsBeside

    readonly property int columnCount: Math.max(1, columns)
    // Without what comes and goes with floating cells: it stands at the end of the last column, so that no other button
    // moves.
    readonly property int perColumn:
        Math.ceil(ToolList.entries.filter(entry => !entry.needsFloating && isShown(entry)).length / columnCount)
    readonly property int inLastColumn: ToolList.entries.filter(isShown).length - perColumn * (columnCount - 1)
    readonly property real buttonHeight: showsNames ? 64 : 36

    function isShown(entry: var): bool {
        return (!entry.needsFloating || drawing.selection.isFloating)
               && Math.min(drawing.size.width, drawing.size.height) >= (entry.smallestSide ?? 0)
    }

    implicitWidth: 36 * columnCount
    implicitHeight: buttonHeight * Math.max(perColumn, inLastColumn)

    Repeater {
        model: bar.columnCount

        ScrollingColumn {
            id: column

            required property int index
            readonly property var entries:
                ToolList.entries.slice(index * bar.perColumn, index < bar.columnCount - 1 ? (index + 1) * bar.perColumn : undefined)
            readonly property int placeInHand: entries.findIndex(entry => entry.tool === Tools.settings.tool)

            function showToolInHand() {
                show(buttons.itemAt(placeInHand), false)
            }

            x: index * width
            width: bar.width / bar.columnCount
            height: bar.height
            onPlaceInHandChanged: showToolInHand()
            onHeightChanged: showToolInHand()
            onContentHeightChanged: showToolInHand()

            Repeater {
                id: buttons
                model: column.entries

                ToolBarButton {
                    required property var modelData

                    anchors.horizontalCenter: parent.horizontalCenter
                    visible: bar.isShown(modelData)
                    width: bar.showsNames ? column.width : implicitWidth
                    height: bar.buttonHeight
                    showsName: bar.showsNames
                    icon.name: modelData.icon
                    text: Texts.translate(modelData.label)
                    selected: Tools.settings.tool === modelData.tool && !Tools.showsViewControls
                    stressed: modelData.stressed ?? false
                    hintBeside: bar.hintsBeside
                    shortcut: modelData.shortcut ?? ""
                    onClicked: ToolList.take(bar.drawing, modelData.tool)
                }
            }
        }
    }
}
