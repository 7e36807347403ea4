import QtQuick
import Tessellane.Components
import Tessellane.Tasks

// Shows only the bead tasks of one state, or all, and tells how many there are.
Pressable {
    id: tab

    required property string status
    property int count: 0
    property bool selected: false
    readonly property color tone: status === "all" ? AppColors.accent : TaskStatus.color(status)
    // Dark enough for a text on it.
    readonly property color ground: status === "all" ? AppColors.accent : TaskStatus.inkColor(status)
    readonly property color inkColor: selected ? AppColors.textOnAccent : AppColors.textPrimary

    // Else it stands elsewhere.
    property bool tellsCount: true
    // For a narrow window, where all shall find room beside each other.
    property bool isSmall: false

    text: (status === "all" ? Texts.translate("communityTabAll") : TaskStatus.label(status))
          + (tellsCount ? ` (${count})` : "")
    focusRadius: 21
    hoverEnabled: true
    Accessible.role: Accessible.RadioButton
    Accessible.checkable: true
    Accessible.checked: selected

    contentItem: Surface {
        implicitWidth: row.implicitWidth + (tab.isSmall ? 20 : 26)
        implicitHeight: 38
        radius: 19
        color: AppColors.cardBackground
        borderWidth: 1
        borderColor: tab.hovered ? tab.tone : AppColors.border

        Surface {
            anchors.fill: parent
            radius: parent.radius
            gradientColors: [Qt.tint(tab.ground, Theme.shade("#14ffffff", "#29ffffff")), tab.ground]
            gradientEnd: Qt.point(1, 1)
            visible: opacity > 0
            opacity: tab.selected ? 1 : 0
            Behavior on opacity { NumberAnimation { duration: 170 } }
        }
        Row {
            id: row
            anchors.centerIn: parent
            spacing: 6

            Icon {
                anchors.verticalCenter: parent.verticalCenter
                visible: !tab.isSmall
                name: tab.status === "all" ? "apps" : TaskStatus.symbol(tab.status)
                size: 17
                color: tab.selected ? tab.inkColor : tab.tone
            }
            SteadyLabel {
                anchors.verticalCenter: parent.verticalCenter
                width: steadyWidth
                text: tab.text
                size: 13
                font.weight: tab.selected ? 700 : 500
                color: tab.inkColor
            }
        }
    }
}
