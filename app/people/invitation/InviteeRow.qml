import QtQuick
import QtQuick.Layouts
import Tessellane.Account
import Tessellane.Components

// Somebody who has come with the user's code.
PressableCard {
    id: row

    // An Invitee.
    required property var modelData
    property string day

    text: modelData.nickname || "--"
    focusRadius: 17
    enabled: modelData.publicId >= 1
    Accessible.description: day
    onClicked: Router.push("userHome", {publicId: modelData.publicId})

    contentItem: Card {
        implicitHeight: 68

        RowLayout {
            anchors { fill: parent; leftMargin: 14; rightMargin: 12 }
            spacing: 12

            UserAvatar { implicitWidth: 42; user: row.modelData }
            ColumnLayout {
                spacing: 3

                Label {
                    Layout.fillWidth: true
                    text: row.text
                    font.weight: 700
                    elide: Text.ElideRight
                }
                RowLayout {
                    spacing: 4

                    Icon { name: "check_circle"; size: 14; color: AppColors.success }
                    Label {
                        Layout.fillWidth: true
                        text: [Texts.translate("inviteRecordSuccess"), row.day].filter(Boolean).join(" · ")
                        size: 12
                        color: AppColors.textSecondary
                        shrinks: true
                        elide: Text.ElideRight
                    }
                }
            }
            ToneLabel {
                visible: row.modelData.reward > 0
                text: "+" + row.modelData.reward
                tone: AppColors.success
            }
            Icon {
                visible: row.enabled
                name: "chevron_right"
                size: 18
                color: AppColors.textSecondary
            }
        }
    }
}
