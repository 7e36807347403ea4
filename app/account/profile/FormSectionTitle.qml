import QtQuick
import Tessellane.Components

// The heading of a part of a page on which the user changes something.
Item {
    id: title

    property alias text: label.text
    // What stands below it can't be taken back easily.
    property bool isGrave: false

    width: parent.width
    height: label.height

    Rectangle {
        anchors.verticalCenter: parent.verticalCenter
        width: 18
        height: 4
        radius: 2
        color: title.isGrave ? AppColors.danger : AppColors.accent
    }
    Label {
        id: label
        x: 26
        width: parent.width - x
        size: 15
        font.weight: 700
        wrapMode: Text.Wrap
        maximumLineCount: 2
        elide: Text.ElideRight
        Accessible.role: Accessible.Heading
    }
}
