import QtQuick
import QtQuick.Layouts
import Tessellane.Community
import Tessellane.Components
import Tessellane.Forum

// One notification. It leads to what it is about, and can be swiped away.
Item {
    id: row

    required property var notification
    required property NotificationList list
    readonly property string type: notification.type
    readonly property color tone: NotificationLooks.tone(type)
    readonly property bool isLeaving: list.removing.subjects.includes(notification.id)
    readonly property real swipeToRemove: Math.min(160, 0.4 * width)

    function remove() { list.remove(notification) }

    implicitHeight: isLeaving ? 0 : card.implicitHeight + 8
    clip: height < card.implicitHeight
    Behavior on implicitHeight { enabled: row.isLeaving; NumberAnimation { duration: Motion.calm } }

    Surface {
        width: parent.width
        height: card.height
        visible: card.x < 0
        radius: 16
        color: "#F44336"

        Icon {
            anchors { right: parent.right; rightMargin: 24; verticalCenter: parent.verticalCenter }
            name: "delete"
            color: "white"
        }
    }
    PressableCard {
        id: card
        width: parent.width
        text: [face.actor, label.text].join(" ")
        focusRadius: 16
        Accessible.description: [content.text, age.text].filter(Boolean).join(", ")
        Keys.onDeletePressed: row.remove()
        onClicked: row.list.open(row.notification)

        Behavior on x { enabled: !swipe.active; NumberAnimation { duration: Motion.calm; easing: Motion.easeOutCubic } }

        DragHandler {
            id: swipe
            yAxis.enabled: false
            xAxis { minimum: -row.width; maximum: 0 }
            onActiveChanged: {
                if (active)
                    return
                if (card.x < -row.swipeToRemove)
                    row.remove()
                card.x = 0
            }
        }

        contentItem: Card {
            implicitHeight: body.implicitHeight + 28
            borderColor: card.hovered ? AppColors.accent : AppColors.border
            color: row.notification.isRead ? AppColors.cardBackground
                                           : Qt.tint(AppColors.cardBackground, Qt.alpha(row.tone, 0.05))

            RowLayout {
                id: body
                anchors { fill: parent; margins: 14 }
                spacing: 12

                NotificationFace {
                    id: face
                    Layout.alignment: Qt.AlignTop
                    notification: row.notification
                }
                ColumnLayout {
                    Layout.alignment: Qt.AlignTop
                    spacing: 8

                    RowLayout {
                        spacing: 12

                        ColumnLayout {
                            Layout.alignment: Qt.AlignTop
                            spacing: 4

                            RowLayout {
                                spacing: 6

                                Label {
                                    Layout.fillWidth: true
                                    Layout.maximumWidth: Math.ceil(implicitWidth)
                                    text: face.actor
                                    font.weight: 700
                                    elide: Text.ElideRight

                                    MouseArea {
                                        anchors.fill: parent
                                        enabled: face.canVisit
                                        cursorShape: Qt.PointingHandCursor
                                        onClicked: face.visit()
                                    }
                                }
                                ToneLabel {
                                    visible: row.notification.isFollower && row.type !== "userFollowed"
                                    text: Texts.translate("notifFollower")
                                    textSize: 10
                                    tone: AppColors.textSecondary
                                }
                                Rectangle {
                                    implicitWidth: 8
                                    implicitHeight: 8
                                    radius: 4
                                    visible: !row.notification.isRead
                                    color: row.tone
                                    Accessible.role: Accessible.StaticText
                                    Accessible.name: Texts.translate("notifUnread")
                                }
                            }
                            Flow {
                                id: event
                                Layout.fillWidth: true
                                spacing: 8

                                // A text that wraps changes its own width with that of its place.
                                TextMetrics { id: oneLine; font: label.font; text: label.text }
                                Label {
                                    id: label
                                    width: Math.min(Math.ceil(oneLine.advanceWidth) + 1, event.width)
                                    text: Texts.translate(NotificationLooks.textKey(row.type))
                                    size: 13
                                    wrapMode: Text.Wrap
                                }
                                Label {
                                    id: age
                                    text: Texts.age(row.notification.createdAt, 7,
                                                    Texts.time(row.notification.sentAt))
                                    size: 12
                                    color: AppColors.textSecondary
                                }
                            }
                            Label {
                                id: content
                                Layout.fillWidth: true
                                visible: text !== ""
                                text: row.notification.content
                                size: 13
                                leading: 1.4
                                color: AppColors.textSecondary
                                wrapMode: Text.Wrap
                                maximumLineCount: NotificationLooks.mostLines(row.type)
                                elide: Text.ElideRight
                            }
                        }
                        ArtworkCover {
                            Layout.alignment: Qt.AlignTop
                            implicitWidth: 60
                            implicitHeight: 60
                            visible: artwork.previewUrl !== ""
                            radius: 10
                            artwork: ({previewUrl: row.notification.previewUrl})
                        }
                    }
                    NotificationActions {
                        Layout.fillWidth: true
                        notification: row.notification
                        list: row.list
                        onRemoved: row.remove()
                    }
                }
            }
        }
    }
}
