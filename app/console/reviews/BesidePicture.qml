import QtQuick

// A few words beside a picture.
Item {
    id: row

    property alias picture: place.data
    default property alias content: words.data
    // What the picture may take.
    readonly property real pictureWidth: Math.min(96, width / 4)

    implicitHeight: Math.max(place.height, words.height)

    Item { id: place; width: childrenRect.width; height: childrenRect.height }
    Column {
        id: words
        x: place.width > 0 ? place.width + 12 : 0
        width: parent.width - x
        spacing: 4
    }
}
