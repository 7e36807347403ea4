import QtQuick
import Tessellane.Components
import Tessellane.Shell

// The sections of the program below its pages in a narrow window.
Surface {
    id: bar

    property int selectedIndex: 0
    property int badgeCount: 0

    signal selected(int index)
    signal createRequested()

    // Its own 68 and a margin of 8 below, which shares its colour.
    implicitHeight: 76
    color: ShellColors.tabBar
    shadows: [
        Shadow { color: ShellColors.tabBarShadow; y: 1.8; blur: 5 },
        Shadow { color: ShellColors.tabBarEdge; y: 0.6; blur: 1.8 }
    ]
    Accessible.role: Accessible.PageTabList

    Repeater {
        model: [
            {title: "tabHome", symbol: "home"},
            {title: "profileTabArtworks", symbol: "grid_view"},
            {title: "beadTaskTitle", symbol: "checklist"},
            {title: "beadInventoryTitle", symbol: "inventory_2", outlined: true}
        ]
        MobileTabBarItem {
            required property int index
            required property var modelData

            objectName: modelData.title
            // The third of five cells belongs to the create button.
            x: 16 + width * (index < 2 ? index : index + 1)
            y: 16
            width: (bar.width - 32) / 5
            height: 52
            text: Texts.translate(modelData.title)
            symbol: modelData.symbol
            outlined: modelData.outlined ?? false
            selected: bar.selectedIndex === index
            badgeCount: index === 2 ? bar.badgeCount : 0
            onClicked: bar.selected(index)
        }
    }

    MobileCreateButton {
        objectName: "create"
        x: (parent.width - width) / 2
        y: 6
        text: Texts.translate("createCanvasTitle")
        onClicked: bar.createRequested()
    }
}
