import QtQuick
import Tessellane.Components
import Tessellane.Editor

// Which colours the editor shows, and in which order.
BottomSheet {
    id: sheet

    readonly property var settings: ColorFilter.settings

    title: Texts.translate("homeFilter")
    hasCloseButton: true

    component Choice: OptionRow { scheme: sheet.scheme }

    Choice {
        isSwitch: true
        isOn: sheet.settings.onlyOwned
        icon.name: "inventory_2"
        text: Texts.translate("beadInvOnlyOwned")
        onClicked: ColorFilter.change({onlyOwned: !isOn})
    }
    Choice {
        isSwitch: true
        isOn: sheet.settings.onlyUsed
        icon.name: "brush"
        text: Texts.translate("paletteOnlyUsed")
        onClicked: ColorFilter.change({onlyUsed: !isOn})
    }
    Label {
        padding: 8
        topPadding: 14
        bottomPadding: 4
        text: Texts.translate("extractorSortBy")
        size: 12
        font.weight: 700
        color: sheet.scheme.textSecondary
    }
    Choice {
        isOn: sheet.settings.order === "defaultOrder"
        icon.name: "format_list_numbered"
        text: Texts.translate("paletteSortDefault")
        onClicked: ColorFilter.change({order: "defaultOrder"})
    }
    Choice {
        isOn: sheet.settings.order === "usage"
        icon.name: "sort"
        text: Texts.translate("extractorSortByFrequency")
        onClicked: ColorFilter.change({order: "usage"})
    }
    TextButton {
        anchors.right: parent.right
        scheme: sheet.scheme
        enabled: ColorFilter.isActive
        icon.name: "restart_alt"
        text: Texts.translate("imageToPixelReset")
        onClicked: ColorFilter.reset()
    }
}
