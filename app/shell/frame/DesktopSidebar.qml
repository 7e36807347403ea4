import QtQuick
import Tessellane.Components
import Tessellane.Shell

// The sections of the program beside its pages in a wide window.
Item {
    id: sidebar

    property int selectedIndex: 0
    property int badgeCount: 0
    readonly property int section: Math.max(0, Math.min(5, selectedIndex))

    signal selected(int index)

    implicitWidth: 240
    Accessible.role: Accessible.PageTabList

    Image {
        anchors.fill: parent
        source: "qrc:/assets/images/desktop_sidebar_panel.webp"
        sourceSize.width: Math.round(width * Screen.devicePixelRatio)
        asynchronous: true
        opacity: Theme.decoration
    }

    SidebarHeader {
        id: header
        x: 14
        y: 24
        width: parent.width - 26
    }

    ScrollingColumn {
        id: entries
        anchors { top: header.bottom; topMargin: 4; bottom: parent.bottom }
        width: parent.width

        Column {
            x: 14
            width: parent.width - 28
            topPadding: 54
            bottomPadding: 27
            spacing: 11

            Repeater {
                model: [
                    {title: "tabHome", symbol: "home"},
                    {title: "tabAssets", symbol: "grid_view"},
                    {title: "beadTaskTitle", symbol: "checklist"},
                    {title: "beadInventoryTitle", symbol: "inventory_2"}
                ]
                SidebarEntryTile {
                    required property int index
                    required property var modelData

                    objectName: modelData.title
                    width: parent.width
                    text: Texts.translate(modelData.title)
                    symbol: modelData.symbol
                    selected: sidebar.section === index
                    badgeCount: index === 2 ? sidebar.badgeCount : 0
                    onClicked: sidebar.selected(index)
                }
            }
        }
        Divider {
            x: 14
            width: parent.width - 28
        }
        Column {
            x: 14
            width: parent.width - 28
            topPadding: 12
            bottomPadding: 40
            spacing: 2

            SidebarMoreMenu {
                width: parent.width
            }
            SidebarEntryTile {
                objectName: "settingsTitle"
                width: parent.width
                text: Texts.translate("settingsTitle")
                symbol: "settings"
                selected: sidebar.section === 5
                onClicked: sidebar.selected(5)
            }
        }
    }

    Divider {
        anchors.bottom: entries.top
        width: parent.width
        visible: !entries.atYBeginning
    }
}
