import QtQuick

// Small pictures at the foot of the page.
Item {
    id: view

    property bool isCompact: false

    clip: true

    component Decoration: Image {
        required property string name
        // From the lower corner of the page: at the left or, when negative, at the right.
        required property point place

        x: place.x < 0 ? view.width + place.x : place.x
        y: view.height - place.y
        source: "qrc:/assets/images/projects_deco_" + name + ".webp"
        height: width
        fillMode: Image.PreserveAspectFit
        mipmap: true
    }

    Decoration { name: "tulip"; width: 52; place: Qt.point(view.isCompact ? 6 : 106, 70); rotation: 3; opacity: 0.3 }
    Decoration { name: "paw_purple"; width: 30; place: Qt.point(view.isCompact ? 0 : 96, 104); rotation: 11; opacity: 0.22 }
    Decoration { name: "pad"; width: 58; place: Qt.point(view.isCompact ? -62 : -176, 78); rotation: -5; opacity: 0.26 }
    Decoration { name: "butterfly"; width: 32; place: Qt.point(view.isCompact ? -70 : -178, 110); rotation: 7; opacity: 0.2 }
}
