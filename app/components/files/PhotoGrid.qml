import QtQuick
import Tessellane.Components

// The photos of a form: they are added and removed here, and moved by dragging or by the keys of their handles.
Column {
    id: grid

    required property PhotoList photos
    property string title
    property string hint
    property alias errorText: foot.errorText
    readonly property bool onBoard: Ground.onBoard

    spacing: 10

    Item {
        width: parent.width
        height: Math.max(texts.height, counter.height)

        Column {
            id: texts
            anchors.verticalCenter: parent.verticalCenter
            width: parent.width - counter.width - 12
            spacing: 2

            FieldLabel { width: parent.width; isTitle: true; text: grid.title; wrapMode: Text.Wrap }
            Label {
                width: parent.width
                visible: text !== ""
                text: grid.hint
                size: 12
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
            }
        }
        Label {
            id: counter
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            text: grid.photos.count + "/" + grid.photos.most
            size: 12
            color: AppColors.textSecondary
        }
    }

    Item {
        id: tiles

        readonly property int columns: 3
        readonly property real gap: 12
        readonly property real side: Math.min(140, Math.floor((width - (columns - 1) * gap) / columns))
        readonly property int count: grid.photos.count

        // The photo under way, and where its pointer is.
        property int dragged: -1
        property bool tilesMakeWay: false
        property point grabbedAt
        property point pointer
        readonly property int target: {
            const column = Math.round((pointer.x - grabbedAt.x) / (side + gap))
            const row = Math.round((pointer.y - grabbedAt.y) / (side + gap))
            const place = Math.max(0, row) * columns + Math.max(0, Math.min(column, columns - 1))
            return Math.min(place, count - 1)
        }

        // Where a photo lies to make way for the dragged one.
        function placeOf(index: int): int {
            if (dragged < 0 || index === dragged)
                return index
            return index > dragged && index <= target ? index - 1 : index < dragged && index >= target ? index + 1 : index
        }
        function drag(index: int, at: point, where: point) {
            grabbedAt = at
            pointer = where
            dragged = index
            tilesMakeWay = true
        }
        function putBack() {
            tilesMakeWay = false
            dragged = -1
        }
        function drop() {
            const from = dragged
            const to = target
            putBack()
            if (from >= 0 && from !== to)
                grid.photos.move(from, to)
        }
        function moveByKey(from: int, to: int) {
            grid.photos.move(from, to)
        }

        width: parent.width
        height: Math.ceil((count + Number(adding.visible)) / columns) * (side + gap) - gap
        onCountChanged: putBack()

        Repeater {
            model: grid.photos

            PhotoTile {
                view: tiles
                place: tiles.placeOf(index)
                isOnItsWay: grid.photos.sendingNumber === index + 1
                sentPart: grid.photos.sentPart
                radius: grid.onBoard ? 0 : 16
                onRemoved: grid.photos.remove(index)
            }
        }
        ToolTile {
            id: adding
            x: tiles.count % tiles.columns * (tiles.side + tiles.gap)
            y: Math.floor(tiles.count / tiles.columns) * (tiles.side + tiles.gap)
            width: tiles.side
            height: tiles.side
            visible: tiles.count < grid.photos.most
            loading: grid.photos.isAdding
            radius: grid.onBoard ? 0 : 16
            fillColor: grid.onBoard ? BlockColors.paper
                       : Ground.onPaper ? AppColors.noteBackground : AppColors.panelBackground
            frameColor: grid.onBoard ? BlockColors.frame : AppColors.border
            frameWidth: grid.onBoard ? 2 : 1
            icon.name: "add_photo_alternate"
            text: Texts.translate("topicAddImage")
            onClicked: grid.photos.add()
        }
    }
    FieldFoot { id: foot; width: parent.width }
}
