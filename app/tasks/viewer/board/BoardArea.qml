import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Tasks

// The board with its rulers, and the handles that move its guides.
FocusScope {
    id: area

    required property BeadViewer viewer
    property alias doneKeys: board.doneKeys
    property alias footInset: board.bottomInset
    readonly property var settings: viewer.display.settings
    readonly property int rulerRoom: settings.showRuler ? 20 : 0
    readonly property bool followsPointer: !settings.persistentCrosshair

    function zoom(factor: real) { board.zoomBy(factor) }

    clip: true // so no handle of a guide lies over what is beside the board

    component Ruler: CanvasRuler {
        visible: area.settings.showRuler
        cellSide: board.cellSide
        longTickInterval: 5
        ink: WorkspaceColors.textPrimary
        ground: WorkspaceColors.edge
    }

    BoardView {
        id: board
        anchors.fill: parent
        focus: true
        activeFocusOnTab: true
        pattern: area.viewer.pattern
        settings: area.settings.inTheme(Theme.isDark)
        selectedKey: area.viewer.selected?.key ?? ""
        crosshair: area.viewer.crosshair
        leftInset: area.rulerRoom
        topInset: area.rulerRoom
        Accessible.role: Accessible.Canvas
        Accessible.name: area.viewer.name
        Accessible.description: Texts.translate("beadViewerKeys")
        Accessible.focusable: true
        Speech.text: area.viewer.selected ? `${area.viewer.selected.code} ×${area.viewer.selected.count}` : ""

        sight: area.viewer.sight
        onSightChanged: area.viewer.sight = sight
        onCellPressed: cell => area.viewer.pointAt(cell)
        onHoveredCellChanged: if (area.followsPointer) area.viewer.pointAt(hoveredCell ?? Qt.point(-1, -1))
    }
    Ruler {
        x: area.rulerRoom
        width: parent.width - x
        height: area.rulerRoom
        count: area.viewer.pattern.size.width
        origin: board.origin.x - x
    }
    Ruler {
        y: area.rulerRoom
        width: area.rulerRoom
        height: parent.height - y
        isUpright: true
        count: area.viewer.pattern.size.height
        origin: board.origin.y - y
    }
    Rectangle { width: area.rulerRoom; height: area.rulerRoom; color: WorkspaceColors.edge }
    Rectangle {
        anchors.fill: parent
        visible: board.visualFocus
        color: "transparent"
        border { width: 2; color: AppColors.accent }
    }
    Repeater {
        model: area.viewer.display.guides.length // so a handle stays while it is dragged

        GuideHandle {
            required property int index

            guide: area.viewer.display.guides[index] ?? guide
            cellSide: board.cellSide
            origin: board.origin
            free: Qt.rect(area.rulerRoom, area.rulerRoom, area.width - area.rulerRoom, area.height - area.rulerRoom)
            depth: area.rulerRoom || 24
            onMoved: position => {
                const size = area.viewer.pattern.size
                area.viewer.display.moveGuide(guide.isVertical, guide.index,
                                              Math.max(0, Math.min(position, isVertical ? size.width : size.height)))
            }
        }
    }
}
