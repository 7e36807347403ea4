import QtQuick
import Tessellane.Account
import Tessellane.Components
import Tessellane.Console

// An account in a list. Without a uuid it leads nowhere.
PressableCard {
    id: row

    required property var modelData

    enabled: modelData.userUuid !== ""
    focusRadius: 19
    text: modelData.nickname || modelData.username
    Accessible.description: [...tags.words, meta.text].filter(Boolean).join("\n")

    contentItem: Card {
        implicitHeight: Math.max(face.height, texts.height) + 24

        UserAvatar {
            id: face
            x: 14
            anchors.verticalCenter: parent.verticalCenter
            implicitWidth: 44
            user: row.modelData
        }
        Column {
            id: texts
            anchors {
                left: face.right; leftMargin: 12
                right: arrow.left; rightMargin: 8
                verticalCenter: parent.verticalCenter
            }
            spacing: 4

            Row {
                id: tags

                readonly property var words: [
                    row.modelData.role === 2 ? Texts.translate("adminRoleAdmin") : "",
                    row.modelData.status === 2 ? Texts.translate("adminBanned") : ""
                ]

                width: parent.width
                spacing: 6

                Label {
                    anchors.verticalCenter: parent.verticalCenter
                    width: Math.min(implicitWidth, tags.width - (admin.visible ? admin.width + 6 : 0)
                                    - (banned.visible ? banned.width + 6 : 0))
                    text: row.text
                    font.weight: 600
                    elide: Text.ElideRight
                }
                ToneLabel {
                    id: admin
                    visible: text !== ""
                    text: tags.words[0]
                    textSize: 11
                    tone: AccountLooks.adminTone
                }
                ToneLabel {
                    id: banned
                    visible: text !== ""
                    text: tags.words[1]
                    textSize: 11
                    tone: AppColors.danger
                }
            }
            Label {
                id: meta
                width: parent.width
                text: Texts.translate("adminUserMetaLine", {
                    username: row.modelData.username, id: String(row.modelData.publicId),
                    works: row.modelData.workCount, likes: row.modelData.likeCount
                })
                size: 12
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
            }
        }
        Icon {
            id: arrow
            anchors { right: parent.right; rightMargin: 10; verticalCenter: parent.verticalCenter }
            visible: row.enabled
            name: "chevron_right"
            size: 20
            color: AppColors.textSecondary
        }
    }
}
