import QtQuick

// A sticker, the name of a picture in `assets/images`.
Image {
    property string sticker
    property real size: 24

    width: size
    height: size
    source: sticker !== "" ? `qrc:/assets/images/${sticker}.webp` : ""
    sourceSize.width: Math.ceil(size * Screen.devicePixelRatio)
    mipmap: true
    antialiasing: true
}
