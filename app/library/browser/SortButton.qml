import QtQuick
import Tessellane.Components
import Tessellane.Library

// Tells in which order the works lie, and offers others. It lights up when the order is not the usual one.
PlainButton {
    id: button

    required property LibraryBrowser library
    readonly property var orders: [
        {value: "updatedDesc", icon: "update", label: Texts.translate("librarySortUpdated")},
        {value: "createdDesc", icon: "fiber_new", label: Texts.translate("librarySortCreated")},
        {value: "nameAsc", icon: "sort_by_alpha", label: Texts.translate("librarySortName")},
        {value: "sizeDesc", icon: "aspect_ratio", label: Texts.translate("libraryFilterSize")}
    ]

    readonly property bool isUsual: library.sort === orders[0].value

    implicitHeight: 32
    inkColor: isUsual ? AppColors.textSecondary : AppColors.accent
    fillColor: isUsual ? "transparent" : AppColors.accentSoft
    horizontalPadding: 10
    radius: 8
    text: orders.find(order => order.value === library.sort).label
    Accessible.role: Accessible.ButtonMenu
    Accessible.description: Texts.translate("librarySortTooltip")

    contentItem: Row {
        spacing: 5

        Icon { anchors.verticalCenter: parent.verticalCenter; name: "sort"; size: 18; color: button.shownInkColor }
        Label {
            anchors.verticalCenter: parent.verticalCenter
            text: button.text
            size: 13
            color: button.shownInkColor
        }
    }
    onClicked: {
        const entries = orders.map(order => Object.assign({checked: order.value === library.sort}, order))
        Layers.open("Tessellane.Components/PopupMenu", {parent: button, minimumWidth: 190, entries: entries},
                    order => { if (order) library.sort = order })
    }
}
