import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// Leads from one page to another in the same place.
Surface {
    id: tabs

    property var labels: []
    property int current: 0
    readonly property real tabWidth: (width - 8) / labels.length

    Layout.fillWidth: true
    implicitHeight: 44
    radius: 14
    color: AppColors.panelBackground

    Surface {
        x: 4 + tabs.current * width
        y: 4
        width: tabs.tabWidth
        height: tabs.height - 8
        radius: 10
        color: AppColors.accent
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
                horizontalPadding: 8
                focusRadius: 13
                text: tabs.labels[index] ?? ""
                onClicked: tabs.current = index
                Accessible.role: Accessible.PageTab
                Accessible.selectable: true
                Accessible.selected: selected

                contentItem: Label {
                    text: tab.text
                    size: 13.5
                    font.weight: tab.selected ? 700 : 500
                    color: tab.selected ? AppColors.textOnAccent : AppColors.textSecondary
                    horizontalAlignment: Text.AlignHCenter
                    elide: Text.ElideRight
                    shrinks: true
                }
            }
        }
    }
}
