import QtQuick
import Tessellane.Components

// A large title with an outline, in two lines at most.
Item {
    id: title

    property alias text: label.text
    // How far the outline reaches. Much more would fill the gaps of Chinese characters.
    readonly property real reach: 1.75

    implicitWidth: label.implicitWidth
    implicitHeight: label.height

    component Letters: Label {
        width: title.width
        size: 26
        leading: 1.3
        font { weight: 900; letterSpacing: 0.5 }
        wrapMode: Text.Wrap
        maximumLineCount: 2
        elide: Text.ElideRight
    }
    Repeater {
        model: 12

        Letters {
            required property int index

            x: title.reach * Math.cos(index * Math.PI / 6)
            y: title.reach * Math.sin(index * Math.PI / 6)
            text: label.text
            color: BlockColors.ink
            Accessible.ignored: true
        }
    }
    Letters {
        id: label
        color: Theme.shade("#FFFFFF", "#14171F")
        Accessible.role: Accessible.Heading
    }
}
