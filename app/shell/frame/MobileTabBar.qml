import QtQuick
import Tessellane.Components
import Tessellane.Shell

// The sections of the program below its pages in a narrow window, over whose ground it floats.
Item {
    id: bar

    property int selectedIndex: 0
    property int badgeCount: 0

    signal selected(int index)
    signal createRequested()

    // Its own 68 and a margin of 8 below.
    implicitHeight: 76
    Accessible.role: Accessible.PageTabList

    component Body: Surface {
        x: 10
        y: 16
        width: bar.width - 20
        height: 52
        radius: 26
        color: ShellColors.tabBar
    }
    component WideShadow: Shadow { color: Theme.shade("#386E4F2F", "#6B000000"); y: 1.8; blur: 5 }
    component NearShadow: Shadow { color: Theme.shade("#266E4F2F", "#47000000"); y: 0.6; blur: 1.8 }

    component Tab: MobileTabBarItem {
        // The third of five cells belongs to the create button.
        required property int section
        required property string titleKey

        objectName: titleKey
        x: 16 + width * (section < 2 ? section : section + 1)
        y: 16
        width: (bar.width - 32) / 5
        height: 52
        text: Texts.translate(titleKey)
        selected: bar.selectedIndex === section
        onClicked: bar.selected(section)
    }

    Body { shadows: [WideShadow {}, NearShadow {}] }
    Surface {
        x: (parent.width - width) / 2
        width: 60
        height: 60
        radius: 30
        color: ShellColors.tabBar
        shadows: [WideShadow {}, NearShadow {}]
    }
    Body { // once more, over the shadow of the bump
        MouseArea { anchors.fill: parent; hoverEnabled: true } // keeps presses from the cards below
    }

    // In the order in which the keyboard reaches them.
    Tab { section: 0; titleKey: "tabHome"; symbol: "home" }
    Tab { section: 1; titleKey: "profileTabArtworks"; symbol: "grid_view" }
    MobileCreateButton {
        objectName: "create"
        x: (parent.width - width) / 2
        y: 6
        text: Texts.translate("createCanvasTitle")
        onClicked: bar.createRequested()
    }
    Tab { section: 2; titleKey: "beadTaskTitle"; symbol: "checklist"; badgeCount: bar.badgeCount }
    Tab { section: 3; titleKey: "beadInventoryTitle"; symbol: "inventory_2"; outlined: true }
}
