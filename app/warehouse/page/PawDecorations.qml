import QtQuick

// Faint paw prints behind the page.
Item {
    id: view

    clip: true

    component Paw: Image {
        width: 110
        height: width
        source: "qrc:/assets/images/bead_paw.webp"
        fillMode: Image.PreserveAspectFit
        mipmap: true
    }

    Paw { x: -30; y: 160; rotation: -10; opacity: 0.055 }
    Paw { x: view.width + 26 - width; y: 330; width: 92; rotation: 13; opacity: 0.045 }
    Paw { x: 48; y: 560; width: 74; rotation: 5; opacity: 0.035 }
    Paw { x: view.width - 36 - width; y: view.height - 140 - height; width: 120; rotation: -7; opacity: 0.05 }
}
