import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// Leads from one page to another in the same place.
Surface {
    id: tabs

    property var labels: []
    // Above the labels, if any, or in low tabs before them.
    property var icons: []
    property bool isLow: icons.length === 0
    // How many things wait behind each, if any.
    property var counts: []
    property int current: 0
    readonly property real tabWidth: (width - 8) / labels.length

    Layout.fillWidth: true
    implicitHeight: isLow ? 44 : 60
    radius: 14
    color: AppColors.panelBackground
    borderWidth: Ground.onPaper ? 1 : 0 // else its ends can't be seen there
    borderColor: AppColors.border

    Surface {
        x: 4 + tabs.current * width
        y: 4
        width: tabs.tabWidth
        height: tabs.height - 8
        radius: 10
        gradientColors: AppColors.mainGradient
        gradientEnd: Qt.point(1, 1)
        Behavior on x { NumberAnimation { duration: Motion.calm; easing: Motion.easeOutCubic } }
    }
    Row {
        x: 4
        y: 4

        Repeater {
            model: tabs.labels.length // a label may change while its tab is being pressed

            BareButton {
                id: tab

                required property int index
                readonly property bool selected: index === tabs.current

                width: tabs.tabWidth
                height: tabs.height - 8
                horizontalPadding: 4
                focusRadius: 13
                focusColor: selected ? AppColors.textPrimary : AppColors.accent // which the present tab is filled with
                text: tabs.labels[index] ?? ""
                onClicked: tabs.current = index
                Accessible.role: Accessible.PageTab
                Accessible.selectable: true
                Accessible.selected: selected

                contentItem: Label {
                    topPadding: symbol.name && !tabs.isLow ? symbol.height + 2 : 0
                    leftPadding: symbol.name && tabs.isLow ? symbol.width + 4 : 0
                    rightPadding: badge.visible ? badge.width + 4 : 0
                    text: tab.text
                    size: 13.5
                    font.weight: tab.selected ? 700 : 500
                    color: tab.selected ? "white" : AppColors.textSecondary
                    horizontalAlignment: Text.AlignHCenter
                    elide: Text.ElideRight
                    shrinks: true

                    Icon {
                        id: symbol
                        x: (parent.width - (tabs.isLow ? parent.leftPadding + parent.contentWidth : width)) / 2
                        y: tabs.isLow ? (parent.height - height) / 2 : 8
                        visible: name !== ""
                        name: tabs.icons[tab.index] ?? ""
                        size: tabs.isLow ? 16 : 18
                        color: parent.color
                    }
                    CountBadge {
                        id: badge
                        anchors { verticalCenter: parent.verticalCenter; verticalCenterOffset: parent.topPadding / 2 }
                        x: Math.min(parent.width - width, (parent.width + parent.contentWidth - width) / 2 + 2)
                        border.width: 0
                        count: tabs.counts[tab.index] ?? 0
                    }
                }
            }
        }
    }
}
