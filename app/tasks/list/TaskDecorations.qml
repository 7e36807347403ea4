import QtQuick

// Faint small pictures near the edges of the page.
Item {
    id: view

    clip: true

    component Decoration: Image {
        required property string name

        height: width
        source: "qrc:/assets/images/task_deco_" + name + ".webp"
        fillMode: Image.PreserveAspectFit
        mipmap: true
        asynchronous: true
    }

    Decoration { name: "flower"; x: -24; y: view.height - 150; width: 94; opacity: 0.18 }
    Decoration { name: "heart_lavender"; x: view.width - 46; y: 0.36 * view.height; width: 38; opacity: 0.14 }
    Decoration { name: "sparkle"; x: 8; y: 0.3 * view.height; width: 32; opacity: 0.12 }
    Decoration { name: "rays"; x: view.width - 56; y: view.height - 190; width: 44; opacity: 0.14 }
}
