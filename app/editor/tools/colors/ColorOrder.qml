import QtQuick
import Tessellane.Components

// Colours in a line. Dragging one, or the arrow keys, moves it; pressing it takes it out.
Item {
    id: order

    required property var colors
    required property int most
    // Whether it stands for no colour. Another one without a colour has left the palette.
    required property var isClear
    readonly property real step: Math.min(56, width / most)
    property int dragged: -1
    property real dragX: 0
    readonly property int target: Math.max(0, Math.min(Math.round(dragX / step), colors.length - 1))

    signal moved(from: int, to: int)
    signal removed(index: int)

    // How far a colour makes way for the dragged one.
    function shiftOf(index: int): int {
        if (dragged < 0 || index === dragged)
            return 0
        return index > dragged && index <= target ? -1 : index < dragged && index >= target ? 1 : 0
    }

    function moveByKey(from: int, to: int) {
        if (to < 0 || to >= colors.length)
            return
        moved(from, to)
        tiles.itemAt(to).forceActiveFocus(Qt.TabFocusReason)
    }

    implicitHeight: step + 4

    Repeater {
        id: tiles
        model: order.colors

        BareButton {
            id: tile

            required property int index
            required property color modelData
            readonly property bool isDragged: order.dragged === index

            x: isDragged ? order.dragX : (index + order.shiftOf(index)) * order.step
            y: 4
            z: isDragged ? 1 : 0
            width: order.step - 8
            height: width
            focusRadius: 11
            text: modelData.a > 0 ? String(modelData) : Texts.translate("editorTransparent")
            Accessible.description: Texts.translate("editorDragToReorder")
            Keys.onLeftPressed: order.moveByKey(index, index - 1)
            Keys.onRightPressed: order.moveByKey(index, index + 1)
            onClicked: order.removed(index)

            Behavior on x { enabled: !tile.isDragged && order.dragged >= 0; NumberAnimation { duration: Motion.quick } }

            contentItem: Surface {
                radius: 8
                color: tile.modelData
                borderWidth: 1
                borderColor: AppColors.border

                Icon {
                    anchors.centerIn: parent
                    visible: order.isClear(tile.index)
                    name: "block"
                    size: Math.max(1, Math.min(20, tile.width * 0.7)) // at first it has no width
                    color: AppColors.textSecondary
                }
                Surface {
                    anchors { right: parent.right; top: parent.top; margins: -4 }
                    width: 16
                    height: 16
                    radius: 8
                    color: AppColors.textPrimary

                    Icon { anchors.centerIn: parent; name: "close"; size: 12; color: AppColors.pageBackground }
                }
            }

            DragHandler {
                target: null
                yAxis.enabled: false
                onActiveTranslationChanged: {
                    if (active)
                        order.dragX = tile.index * order.step + activeTranslation.x
                }
                onActiveChanged: {
                    if (active) {
                        order.dragX = tile.index * order.step
                        order.dragged = tile.index
                        return
                    }
                    const to = order.target
                    order.dragged = -1
                    if (to !== tile.index)
                        order.moved(tile.index, to)
                }
            }
        }
    }
}
