import QtQuick
import QtQuick.Layouts
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// The reference picture beside the canvas, or the controls of the one on the canvas, in a window that floats in this
// item. Pinned, it lets the pointer through, except to the button that opens its menu.
Item {
    id: area

    required property Drawing drawing
    readonly property var reference: ReferenceImageStore.state
    readonly property bool isOnCanvas: reference.displayMode === "canvas"

    property bool pinned: false
    property real contentWidth: 220
    property real contentHeight: 180
    // The controls of the picture on the canvas all stay in sight.
    readonly property real shownHeight: isOnCanvas ? Math.max(284, contentHeight) : contentHeight
    property bool isMoved: false
    property point chosenPlace
    // At first also below the button that brings the colours back.
    readonly property point place: isMoved ? inside(chosenPlace.x, chosenPlace.y) : inside(width - 220 - 16, 116)

    readonly property real outerWidth: reference.minimized ? 36 : contentWidth
    readonly property real outerHeight: reference.minimized ? 36 : shownHeight + 42

    // Below the bar at the top, whose buttons it would cover.
    function inside(x: real, y: real): point {
        return Qt.point(Math.max(0, Math.min(x, width - outerWidth)), Math.max(62, Math.min(y, height - outerHeight)))
    }
    function moveTo(x: real, y: real) {
        chosenPlace = inside(x, y)
        isMoved = true
    }
    function resize(width: real, height: real) {
        contentWidth = Math.max(150, Math.min(width, 500))
        contentHeight = Math.max(120, Math.min(height, 500))
    }
    function reset() {
        resize(220, 180)
        isMoved = false
    }

    component Mover: DragHandler {
        property point start

        target: null
        onActiveChanged: if (active) start = area.place
        onActiveTranslationChanged: {
            if (active)
                area.moveTo(start.x + activeTranslation.x, start.y + activeTranslation.y)
        }
    }

    RoundPanelButton {
        x: area.place.x
        y: area.place.y
        width: 36
        height: 36
        radius: 18
        scheme: WorkspaceColors
        color: WorkspaceColors.cardBackground
        borderColor: WorkspaceColors.border
        visible: area.reference.minimized
        symbol: area.isOnCanvas ? "grid_on" : "image"
        text: Texts.translate("refImageRestore")
        onClicked: ReferenceImageStore.restoreReferenceWindow()

        Mover {}
    }

    PanelCard {
        id: frame
        x: area.place.x
        y: area.place.y
        width: area.outerWidth
        height: area.outerHeight
        visible: !area.reference.minimized
        enabled: !area.pinned
        radius: 10
        color: WorkspaceColors.cardBackground
        borderColor: WorkspaceColors.line

        RowLayout {
            width: parent.width
            height: 28
            spacing: 2

            Mover {}

            Icon {
                Layout.leftMargin: 6
                name: area.pinned ? "push_pin" : "drag_indicator"
                size: 16
                color: area.pinned ? WorkspaceColors.accent : WorkspaceColors.textSecondary
            }
            Label {
                Layout.fillWidth: true
                text: Texts.translate(area.isOnCanvas ? "refImageCanvasMode" : "refImageWindowMode")
                size: 12
                color: WorkspaceColors.textPrimary
                elide: Text.ElideRight
            }
            OptionIconButton {
                implicitWidth: 28
                implicitHeight: 28
                iconSize: 16
                icon.name: "remove"
                text: Texts.translate("refImageMinimize")
                onClicked: ReferenceImageStore.minimizeReferenceWindow()
            }
            OptionIconButton {
                implicitWidth: 28
                implicitHeight: 28
                iconSize: 16
                icon.name: "delete"
                text: Texts.translate("refImageDeleteImage")
                onClicked: ReferenceImageStore.deleteReferenceImage()
            }
        }
        Loader {
            id: content
            y: 28
            width: parent.width
            height: area.shownHeight
            sourceComponent: area.isOnCanvas ? placement : picture

            Component {
                id: picture
                ZoomView {
                    text: Texts.translate("refImageWindowMode")
                    focusColor: WorkspaceColors.accent

                    FittedReferencePicture { anchors.fill: parent }
                }
            }
            Component { id: placement; ReferencePlacement { canvas: area.drawing.size } }
        }
        Item {
            y: parent.height - height
            width: parent.width
            height: 14

            HoverHandler { cursorShape: Qt.SizeFDiagCursor }
            DragHandler {
                property size start

                target: null
                onActiveChanged: if (active) start = Qt.size(area.contentWidth, area.contentHeight)
                onActiveTranslationChanged: {
                    if (active)
                        area.resize(start.width + activeTranslation.x, start.height + activeTranslation.y)
                }
            }
            Icon {
                anchors.centerIn: parent
                name: "drag_handle"
                size: 14
                color: WorkspaceColors.textSecondary
            }
        }
    }
    PanelButton {
        id: menuButton

        property QtObject menu: null

        x: frame.x + Math.max(frame.width, 194) - width - 4
        y: frame.y + frame.height - height - 2
        width: 28
        height: 28
        visible: frame.visible
        iconSize: 18
        icon.name: menu ? "close" : area.pinned ? "push_pin" : "more_vert"
        text: Texts.translate("refImageMenu")
        scheme: WorkspaceColors
        fillColor: area.pinned ? scheme.accent : "#4A4A4A"
        inkColor: area.pinned ? scheme.textOnAccent : scheme.textSecondary
        Accessible.role: Accessible.ButtonMenu
        onClicked: {
            const view = {parent: menuButton, pinned: area.pinned}
            menu = Layers.open("Tessellane.Editor/ReferenceMenu", view, answer => {
                menu = null
                if (answer === "replace")
                    ReferenceImageStore.addReferenceImage(area.drawing)
                else if (answer === "pin")
                    area.pinned = !area.pinned
                else if (answer === "resetZoom")
                    content.item.reset()
                else if (answer === "resetWindow")
                    area.reset()
            })
        }
    }
}
