import QtQuick
import QtQuick.Layouts
import QtQuick.Templates as T
import Tessellane.Components

// A title, any content, and buttons at the foot. The content scrolls when there is too little height for it.
Layer {
    id: dialog

    default property alias content: body.content
    property alias contentSpacing: body.spacing
    property alias actions: foot.data
    // Stands in place of the plain title.
    property alias head: head.data
    property alias contentMargin: body.margin
    property alias contentEnabled: body.enabled
    property real contentMaximumHeight: Infinity
    property real minimumHeight: 0
    // How high the content is seen, for what shall fill it. The dialog needs a height of its own then.
    readonly property alias contentRoom: body.height
    property real preferredWidth: 400
    property real radius: 16
    property color frameColor: "transparent"

    // The least size that puts a dialog in the middle on whole pixels, or its thin lines would vanish.
    function centredSize(size: real, room: real): real {
        return room - 2 * Math.floor((room - size) / 2)
    }

    anchors.centerIn: T.Overlay.overlay
    width: centredSize(Math.min(preferredWidth, windowWidth - 40), windowWidth)
    height: centredSize(Math.min(Math.max(column.implicitHeight + topPadding + bottomPadding, minimumHeight),
                                 windowHeight - 40), windowHeight)
    topPadding: 24
    bottomPadding: 20
    spacing: 16

    background: Surface {
        radius: dialog.radius
        color: dialog.scheme.cardBackground
        borderWidth: dialog.frameColor.a > 0 ? 1 : 0
        borderColor: dialog.frameColor
        shadows: Shadow { color: dialog.scheme.cardShadow; y: 8; blur: 24 }
    }

    contentItem: LayerScope {
        popup: dialog
        Keys.forwardTo: [body] // which scrolls

        ColumnLayout {
            id: column
            anchors.fill: parent
            spacing: dialog.spacing

            Item {
                id: head
                Layout.fillWidth: true
                Layout.leftMargin: 24
                Layout.rightMargin: 24
                implicitHeight: childrenRect.height
                visible: children.length > 0
            }
            Label {
                Layout.fillWidth: true
                Layout.leftMargin: 24
                Layout.rightMargin: 24
                visible: text !== "" && head.children.length === 0
                text: dialog.title
                size: 17
                font.weight: 800
                color: dialog.scheme.textPrimary
                wrapMode: Text.Wrap
            }
            ScrollingColumn {
                id: body
                Layout.fillWidth: true
                Layout.fillHeight: true
                Layout.maximumHeight: dialog.contentMaximumHeight
                Layout.topMargin: contentHeight > 0 ? 0 : -dialog.spacing
                margin: 24
            }
            ActionRow {
                id: foot
                Layout.alignment: Qt.AlignRight
                Layout.rightMargin: 24
                maximumWidth: dialog.width - 48
            }
        }
    }
}
