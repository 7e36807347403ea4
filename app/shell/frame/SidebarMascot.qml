import QtQuick

Image {
    property bool compact: false

    width: compact ? 46 : 56
    height: compact ? 48 : 62
    source: "qrc:/assets/images/cat_mascot.webp"
    fillMode: Image.PreserveAspectFit
    verticalAlignment: Image.AlignBottom
    sourceSize.height: Math.round(height * Screen.devicePixelRatio)
}
