import QtQuick
import Tessellane.Components
import Tessellane.Editor

// Which colours the editor shows, and in which order.
BottomSheet {
    id: sheet

    readonly property var settings: ColorFilter.settings

    title: Texts.translate("homeFilter")
    hasCloseButton: true

    component Option: ChoiceRow {
        id: option

        property bool isOn: false
        property bool isSwitch: false

        width: parent.width
        horizontalPadding: 8
        verticalPadding: 10
        radius: 10
        fill: isOn && !isSwitch ? AppColors.accentSoft : "transparent"
        Accessible.checkable: true
        Accessible.checked: isOn

        contentItem: Row {
            spacing: 12

            Icon {
                id: symbol
                anchors.verticalCenter: parent.verticalCenter
                name: option.icon.name
                size: 19
                color: AppColors.textSecondary
            }
            Label {
                anchors.verticalCenter: parent.verticalCenter
                width: parent.width - symbol.width - mark.width - 24
                text: option.text
                font.weight: 600
                wrapMode: Text.Wrap
            }
            Icon {
                id: mark
                anchors.verticalCenter: parent.verticalCenter
                name: option.isSwitch ? (option.isOn ? "toggle_on" : "toggle_off")
                                      : (option.isOn ? "radio_button_checked" : "radio_button_unchecked")
                size: option.isSwitch ? 36 : 20
                color: option.isOn ? AppColors.accent : AppColors.textSecondary
            }
        }
    }

    Option {
        isSwitch: true
        isOn: sheet.settings.onlyOwned
        icon.name: "inventory_2"
        text: Texts.translate("beadInvOnlyOwned")
        onClicked: ColorFilter.change({onlyOwned: !isOn})
    }
    Option {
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
        color: AppColors.textSecondary
    }
    Option {
        isOn: sheet.settings.order === "defaultOrder"
        icon.name: "format_list_numbered"
        text: Texts.translate("paletteSortDefault")
        onClicked: ColorFilter.change({order: "defaultOrder"})
    }
    Option {
        isOn: sheet.settings.order === "usage"
        icon.name: "sort"
        text: Texts.translate("extractorSortByFrequency")
        onClicked: ColorFilter.change({order: "usage"})
    }
    TextButton {
        anchors.right: parent.right
        enabled: ColorFilter.isActive
        icon.name: "restart_alt"
        text: Texts.translate("imageToPixelReset")
        onClicked: ColorFilter.reset()
    }
}
