import QtQuick

// The little picture of an idea: "crown", "strawberry", "star", "cat", "flower" or "mushroom".
Item {
    id: icon

    required property string kind
    readonly property string picture: ({crown: "sidebar_crown.webp", flower: "projects_deco_tulip.webp"})[kind] ?? ""

    implicitWidth: 32
    implicitHeight: 26

    Image {
        anchors.centerIn: parent
        // Those of single pixels stay sharp at twice their size.
        width: icon.picture ? parent.height : 2 * implicitWidth
        height: icon.picture ? parent.height : 2 * implicitHeight
        source: "qrc:/assets/images/" + (icon.picture || `idea_${icon.kind}.png`)
        fillMode: Image.PreserveAspectFit
        smooth: icon.picture !== ""
        mipmap: smooth
    }
}
