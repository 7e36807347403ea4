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
    color: AppColors.cardBackground
    shadows: Shadow { color: AppColors.cardShadow; blur: 8 }
    Accessible.role: Accessible.PageTabList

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

    // In the order in which the keyboard reaches them.
    Tab { section: 0; titleKey: "tabHome"; symbol: "home" }
    Tab { section: 1; titleKey: "tabAssets"; symbol: "grid_view" }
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
