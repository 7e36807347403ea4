import QtQuick

// A small picture that decorates the page.
Image {
    required property string name

    height: width
    source: "qrc:/assets/images/task_deco_" + name + ".webp"
    fillMode: Image.PreserveAspectFit
    mipmap: true
    asynchronous: true
}
