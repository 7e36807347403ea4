import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Tasks

// The board with its rulers, and the handles that move its guides.
FocusScope {
    id: area

    required property BeadViewer viewer
    property alias doneKeys: board.doneKeys
    property alias footInset: board.footInset
    readonly property var settings: viewer.display.settings
    readonly property int rulerRoom: settings.showRuler ? 20 : 0
    readonly property bool followsPointer: !settings.persistentCrosshair

    function zoom(factor: real) { board.zoom(factor) }

    component Ruler: CanvasRuler {
        visible: area.settings.showRuler
        cellSide: board.cellSide
        ink: AppColors.textPrimary
        ground: AppColors.cardBackground
    }

    BoardView {
        id: board
        anchors.fill: parent
        focus: true
        pattern: area.viewer.pattern
        settings: area.settings
        selectedKey: area.viewer.selected?.key ?? ""
        crosshair: area.viewer.crosshair
        inset: area.rulerRoom
        Accessible.role: Accessible.Canvas
        Accessible.name: area.viewer.name
        Accessible.description: Texts.translate("beadViewerKeys")
        Accessible.focusable: true

        sight: area.viewer.sight
        onSightChanged: area.viewer.sight = sight
        onCellPressed: cell => area.viewer.pointAt(cell)
        onCellHovered: cell => { if (area.followsPointer) area.viewer.pointAt(cell) }
        onPointerLeft: if (area.followsPointer) area.viewer.pointNowhere()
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
    Rectangle { width: area.rulerRoom; height: area.rulerRoom; color: AppColors.cardBackground }
    Repeater {
        model: area.viewer.display.guides.length // so a handle stays while it is dragged

        GuideHandle {
            required property int index

            guide: area.viewer.display.guides[index] ?? guide
            cellSide: board.cellSide
            origin: board.origin
            depth: area.rulerRoom || 24
            board: area.viewer.pattern.size
            onMoved: value => area.viewer.display.moveGuide(guide.isVertical, guide.index, value)
        }
    }
}
