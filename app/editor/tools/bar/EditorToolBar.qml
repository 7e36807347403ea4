import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// A button for each tool, in columns that scroll when they get less height than they want.
Item {
    id: bar

    property int columns: 1
    // Places a ready-made pattern. The choice of shapes offers it, if it is there.
    property var openMotifAtlas

    readonly property int columnCount: Math.max(1, columns)
    readonly property int perColumn: Math.ceil(ToolList.entries.length / columnCount)

    function take(tool: string) {
        Tools.change({tool})
        if (tool === "stampShape")
            Layers.open("Tessellane.Editor/StampShapePicker", {openMotifAtlas}, id => { if (id) Tools.stampShape = id })
    }

    implicitWidth: 36 * columnCount
    implicitHeight: 36 * perColumn

    Repeater {
        model: bar.columnCount

        ScrollingColumn {
            required property int index

            x: index * width
            width: bar.width / bar.columnCount
            height: bar.height

            Repeater {
                model: ToolList.entries.slice(index * bar.perColumn, (index + 1) * bar.perColumn)

                ToolBarButton {
                    required property var modelData

                    anchors.horizontalCenter: parent.horizontalCenter
                    icon.name: modelData.icon
                    text: Texts.translate(modelData.label)
                    selected: Tools.settings.tool === modelData.tool
                    stressed: modelData.stressed ?? false
                    onClicked: bar.take(modelData.tool)
                }
            }
        }
    }
}
