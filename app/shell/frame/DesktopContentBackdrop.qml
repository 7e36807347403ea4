import QtQuick

// Sky above and meadow below, as wide as the content; a low window sees less of both.
Rectangle {
    readonly property real pictureHeight: Math.min(0.3 * width, 0.62 * height)

    color: "#FDF7ED"

    Image {
        width: parent.width
        height: parent.pictureHeight * 140 / 360
        source: "qrc:/assets/images/desktop_content_top.webp"
        fillMode: Image.PreserveAspectCrop
        verticalAlignment: Image.AlignTop
    }
    Image {
        anchors.bottom: parent.bottom
        width: parent.width
        height: parent.pictureHeight * 220 / 360
        source: "qrc:/assets/images/desktop_content_bottom.webp"
        fillMode: Image.PreserveAspectCrop
        verticalAlignment: Image.AlignBottom
    }
}
