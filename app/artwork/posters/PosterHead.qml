import QtQuick
import Tessellane.Components

// The title of a poster, and a few facts beside it.
Item {
    id: head

    required property real unit
    required property string title
    // Each {text, ink, ground}.
    required property var facts
    readonly property real half: (width - 5 * unit) / 2
    readonly property real nameRoom: half - rays.width - 6 * unit
    // A long title becomes smaller, and a longer one takes two lines.
    readonly property real titleSize: {
        const fitting = 24.5 * nameRoom / oneLine.advanceWidth
        return fitting > 16 ? Math.min(fitting, 25) : Math.max(11, Math.min(1.7 * fitting, 16))
    }

    height: name.height

    TextMetrics {
        id: oneLine
        text: head.title
        font { family: name.font.family; pointSize: 0.75 * 25 * head.unit; weight: 900; letterSpacing: 0.3 * head.unit }
    }
    Label {
        id: name
        // With room to spare: letters are as wide as whole pixels, and the last one would go.
        width: Math.min(Math.ceil(oneLine.advanceWidth * head.titleSize / 24.5) + 2, head.nameRoom)
        height: 38 * head.unit
        text: head.title
        size: head.titleSize * head.unit
        leading: 1.1 // so that there is room for both lines in every font
        font { weight: 900; letterSpacing: 0.3 * head.unit }
        color: "#382D27"
        wrapMode: Text.Wrap
        maximumLineCount: 2
        elide: Text.ElideRight
    }
    Image {
        id: rays
        anchors { left: name.right; leftMargin: 6 * head.unit; verticalCenter: name.verticalCenter }
        width: 22 * head.unit
        height: 16 * head.unit
        source: "qrc:/assets/images/poster/yellow_rays.png"
        fillMode: Image.PreserveAspectFit
        mipmap: true
    }
    Row {
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        spacing: 4 * head.unit
        transformOrigin: Item.Right
        scale: Math.min(1, head.half / implicitWidth)

        Repeater {
            model: head.facts

            Rectangle {
                required property var modelData

                width: fact.implicitWidth + 24 * head.unit
                height: 22 * head.unit
                radius: height / 2
                color: modelData.ground
                border { width: head.unit; color: "#CCFFFFFF" }

                Label {
                    id: fact
                    anchors.centerIn: parent
                    text: parent.modelData.text
                    size: 9 * head.unit
                    font.weight: 800
                    color: parent.modelData.ink
                }
            }
        }
    }
}
