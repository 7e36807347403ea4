import QtQuick
import Tessellane.Components

// A short fact about a bead task, with a symbol that tells which.
Item {
    id: fact

    property alias symbol: icon.name
    property alias text: label.text
    property color inkColor: AppColors.textSecondary

    height: label.height

    Icon {
        id: icon
        size: 14
        color: fact.inkColor
    }
    Label {
        id: label
        x: 19
        width: fact.width - x
        size: 12.5
        color: fact.inkColor
        wrapMode: Text.Wrap
        maximumLineCount: 2
        elide: Text.ElideRight
    }
}
