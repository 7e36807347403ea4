import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Editor

// What can be done with the reference picture and its window. Answers with what the window itself has to do.
Popover {
    id: menu

    property bool pinned: false
    readonly property bool isOnCanvas: ReferenceImageStore.state.displayMode === "canvas"

    component Entry: ChoiceRow {
        id: entry

        property bool isOn: false

        scheme: menu.scheme
        Accessible.role: Accessible.MenuItem
        width: parent.width
        horizontalPadding: 12
        verticalPadding: 6

        contentItem: RowLayout {
            spacing: 10

            Icon {
                name: entry.icon.name
                size: 17
                color: entry.isOn ? entry.scheme.accent : WorkspaceColors.textResting
            }
            Label {
                Layout.fillWidth: true
                text: entry.text
                size: 12
                color: entry.isOn ? entry.scheme.accent : entry.scheme.textSecondary
                wrapMode: Text.Wrap
            }
        }
    }
    component Line: Divider { width: parent.width; color: WorkspaceColors.line }

    scheme: WorkspaceColors
    padding: 1
    x: parent ? parent.width - width : 0
    y: -height - 4
    width: 190
    height: Math.min(rows.implicitHeight + 2, windowHeight - 16)

    contentItem: ScrollingColumn {
        id: rows
        focus: true
        Accessible.role: Accessible.PopupMenu

        ReferenceOpacity { x: 12; width: parent.width - 24; height: 36 }
        Line {}
        Entry {
            icon.name: menu.isOnCanvas ? "picture_in_picture" : "grid_on"
            text: Texts.translate(menu.isOnCanvas ? "refImageSwitchToWindow" : "refImageSwitchToCanvas")
            onClicked: {
                ReferenceImageStore.setReferenceDisplayMode(menu.isOnCanvas ? "window" : "canvas")
                menu.close()
            }
        }
        Line {}
        Entry {
            icon.name: "add_photo_alternate"
            text: Texts.translate("refImageReplaceImage")
            onClicked: menu.closeWith("replace")
        }
        Line {}
        Entry {
            visible: !menu.isOnCanvas || menu.pinned // else nobody could reach the sliders
            icon.name: "push_pin"
            isOn: menu.pinned
            text: Texts.translate(menu.pinned ? "refImageUnpin" : "refImagePin")
            onClicked: menu.closeWith("pin")
        }
        Entry {
            visible: !menu.isOnCanvas
            icon.name: "fit_screen"
            text: Texts.translate("refImageResetZoom")
            onClicked: menu.closeWith("resetZoom")
        }
        Entry {
            visible: !menu.isOnCanvas
            icon.name: "home"
            text: Texts.translate("refImageResetWindow")
            onClicked: menu.closeWith("resetWindow")
        }
        Line { visible: !menu.isOnCanvas }
        Entry {
            icon.name: "filter_center_focus"
            text: Texts.translate("refImageResetCanvasPos")
            onClicked: {
                ReferenceImageStore.change({canvasOffsetX: 0, canvasOffsetY: 0})
                menu.close()
            }
        }
    }
}
