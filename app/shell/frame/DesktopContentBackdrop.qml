import QtQuick

// Sky above and meadow below, as wide as the content; a low window sees less of both.
Rectangle {
    readonly property real pictureHeight: Math.min(0.3 * width, 0.62 * height)

    // Decoded whole they take 7 MB. In steps, or every new size of the window would decode them again.
    readonly property int decodedWidth: width * Screen.devicePixelRatio > 1200 ? 2400 : 1200

    color: "#FDF7ED"

    Image {
        width: parent.width
        height: parent.pictureHeight * 140 / 360
        source: "qrc:/assets/images/desktop_content_top.webp"
        sourceSize.width: parent.decodedWidth
        asynchronous: true
        fillMode: Image.PreserveAspectCrop
        verticalAlignment: Image.AlignTop
    }
    Image {
        anchors.bottom: parent.bottom
        width: parent.width
        height: parent.pictureHeight * 220 / 360
        source: "qrc:/assets/images/desktop_content_bottom.webp"
        sourceSize.width: parent.decodedWidth
        asynchronous: true
        fillMode: Image.PreserveAspectCrop
        verticalAlignment: Image.AlignBottom
    }
}
