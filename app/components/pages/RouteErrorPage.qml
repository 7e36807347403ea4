import QtQuick
import Tessellane.Components

// Stands in place of a page that cannot be shown, and leads home.
Rectangle {
    id: page

    property string message: Texts.translate("apiNotFound")

    color: AppColors.pageBackground

    GridLines {
        anchors.fill: parent
        color: AppColors.panelBackground
    }

    PageBar {
        id: bar
        width: parent.width
        title: Texts.translate("commonLoadFailed")
        onBack: Router.goHome()
    }

    Card {
        anchors { centerIn: parent; verticalCenterOffset: bar.height / 2 }
        width: Math.min(400, parent.width - 48)
        height: content.height + 48

        Column {
            id: content
            anchors.centerIn: parent
            width: parent.width - 48
            spacing: 24

            Surface {
                anchors.horizontalCenter: parent.horizontalCenter
                width: 48
                height: 48
                radius: 14
                color: AppColors.warningSoft

                Icon {
                    anchors.centerIn: parent
                    name: "error_outline"
                    size: 28
                    color: AppColors.danger
                }
            }
            Label {
                width: parent.width
                horizontalAlignment: Text.AlignHCenter
                text: page.message
                size: 14
                leading: 1.4
                font.weight: 700
                wrapMode: Text.Wrap
                maximumLineCount: 8
                elide: Text.ElideRight
            }
            FilledButton {
                width: parent.width
                text: Texts.translate("commonBack")
                onClicked: Router.goHome()
            }
        }
    }
}
