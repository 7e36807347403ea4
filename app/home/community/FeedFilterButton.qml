import QtQuick
import Tessellane.Components
import Tessellane.Home

// Opens the filter of the feed, and tells how much of it is in use.
Pressable {
    id: button

    // Beside a title it needs no surface of its own.
    property bool isQuiet: false
    readonly property int count: Number(Feed.search.width > 0 || Feed.search.height > 0)
        + Number(Feed.search.colorMin > 0 || Feed.search.colorMax > 0)
    readonly property color inkColor: count > 0 ? AppColors.accent : AppColors.textPrimary

    text: Texts.translate("homeFilter")
    verticalPadding: isQuiet ? 0 : 5
    focusRadius: 21
    Accessible.role: Accessible.ButtonMenu
    Accessible.description: count > 0 ? count : ""
    onClicked: Layers.open("Tessellane.Home/FeedFilterPanel", {parent: button, search: Feed.search},
                           wanted => { if (wanted) Feed.lookFor(wanted) })

    contentItem: Item {
        implicitWidth: line.implicitWidth + (button.isQuiet ? 20 : 30)
        implicitHeight: button.isQuiet ? 38 : 42

        RaisedFace {
            anchors.fill: parent
            visible: !button.isQuiet
            radius: 21
            pressed: button.looksPressed
            borderWidth: button.count > 0 ? 1 : 0
            borderColor: button.inkColor
        }
        Row {
            id: line
            anchors.centerIn: parent
            spacing: 4

            Icon {
                anchors.verticalCenter: parent.verticalCenter
                name: "filter_list"
                size: 18
                color: button.inkColor
            }
            Label {
                anchors.verticalCenter: parent.verticalCenter
                width: Math.min(implicitWidth, 96)
                text: button.text
                size: 14
                font.weight: 800
                color: button.inkColor
                elide: Text.ElideRight
                shrinks: true
            }
            CountBadge {
                anchors.verticalCenter: parent.verticalCenter
                implicitHeight: 17
                textSize: 9.5
                color: AppColors.accent
                border.width: 0
                count: button.count
            }
        }
    }
}
