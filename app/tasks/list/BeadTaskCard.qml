import QtQuick
import Tessellane.Components
import Tessellane.Tasks

// A bead task of the list: what is made, how far it is, and for when it is planned. Of few parts, as the list has many.
BareButton {
    id: card

    // A ListedTask.
    required property var listed
    readonly property var task: listed.task
    readonly property color tone: TaskStatus.color(task.status)
    readonly property bool isDone: task.status === "done"
    readonly property bool isPlanned: listed.daysLeft !== undefined
    readonly property bool isWide: width >= 680
    readonly property bool isNarrow: width < 360
    readonly property int percent: task.totalBeads > 0
        ? Math.round(100 * Math.min(1, task.completedBeads / task.totalBeads)) : 0

    readonly property string sizeText: {
        const parts = []
        if (task.width > 0 && task.height > 0)
            parts.push(`${task.width}×${task.height}`)
        if (task.totalBeads > 0)
            parts.push(Texts.translate("beadTaskBeadsApprox", {count: task.totalBeads}))
        return parts.join("  |  ")
    }
    // Where it comes from, unless its name tells, or what the user has noted.
    readonly property string source: {
        const source = task.sourceArtworkName.trim()
        if (source === "" || listed.name.includes(source))
            return ""
        return listed.lacksSource ? `${source} · ${Texts.translate("beadTaskSourceDeleted")}` : source
    }
    readonly property string remark: source || task.note.trim()
    readonly property string dateText: {
        const {task, daysLeft} = listed
        if (task.status === "done")
            return Texts.day(task.completedAt ?? task.updatedAt)
        if (daysLeft !== undefined) {
            const left = PlanDay.text(daysLeft)
            return isNarrow ? left : `${Texts.day(task.plannedAt)} · ${left}`
        }
        return Texts.time(task.updatedAt)
    }

    signal menuWanted(place: var)

    text: listed.name
    focusRadius: 20
    hoverEnabled: true
    Accessible.description: [TaskStatus.label(task.status), percent + "%", sizeText, remark].join(" ")
    Keys.onMenuPressed: menuWanted({parent: moreButton})

    TapHandler {
        acceptedButtons: Qt.RightButton
        onTapped: point => card.menuWanted({parent: card, x: point.position.x, y: point.position.y})
    }

    contentItem: Surface {
        implicitHeight: Math.max(120, card.isWide ? facts.height + 24 : state.y + state.height + 12)
        radius: 18
        scale: card.down ? 0.985 : 1
        color: AppColors.noteBackground
        borderWidth: 1
        borderColor: card.hovered ? AppColors.accent : AppColors.border

        TaskThumbnail {
            id: picture
            x: 12
            y: (parent.height - height) / 2
            width: card.width < 340 ? 72 : 96
            taskId: card.task.id
            tone: card.tone
        }
        Column {
            id: facts
            x: picture.width + 26
            y: card.isWide ? (parent.height - height) / 2 : 12
            width: card.isWide ? (parent.width - 194) / 2 : parent.width - x - 14
            spacing: 5

            Item {
                width: parent.width - (card.isWide ? 0 : 34) // for the button
                height: name.height

                Label {
                    id: number
                    width: implicitWidth + 12
                    height: 19
                    visible: card.listed.number !== undefined
                    text: "#" + card.listed.number
                    size: 12
                    font.weight: 800
                    color: TaskStatus.inkColor(card.task.status)
                    horizontalAlignment: Text.AlignHCenter

                    Rectangle {
                        z: -1
                        anchors.fill: parent
                        radius: 9.5
                        color: AppColors.tint(number.color)
                    }
                }
                Label {
                    id: name
                    x: number.visible ? number.width + 6 : 0
                    width: parent.width - x
                    text: card.text
                    size: 15
                    font.weight: 800
                    wrapMode: Text.Wrap
                    maximumLineCount: 2
                    elide: Text.ElideRight
                }
            }
            TaskFact { width: parent.width; symbol: "grid_view"; text: card.sizeText }
            TaskFact {
                width: parent.width
                visible: text !== ""
                symbol: card.source ? "link" : "sticky_note_2"
                text: card.remark
            }
        }
        Item {
            id: state
            x: card.isWide ? facts.x + facts.width + 24 : facts.x
            y: card.isWide ? (parent.height - height) / 2 : facts.y + facts.height + 6
            width: facts.width
            height: 54

            TaskProgressBar {
                y: 3
                width: parent.width - 42
                tone: card.tone
                share: card.percent / 100
            }
            Label {
                x: parent.width - width
                text: card.percent + "%"
                size: 12
                font.weight: 700
                color: card.isDone ? AppColors.success : AppColors.textSecondary
            }
            TaskFact {
                y: 37 - height / 2
                width: parent.width - (step.visible ? step.width + 8 : 0)
                symbol: card.isDone ? "check_circle" : card.isPlanned ? "schedule" : "history"
                text: card.dateText
                inkColor: card.isPlanned ? PlanDay.color(card.listed.daysLeft) : AppColors.textSecondary
            }
            TaskStep { // pressing it presses the card
                id: step
                x: parent.width - width
                y: 20
                visible: card.task.status !== "cancelled"
                status: card.task.status
                isSmall: card.isNarrow
            }
        }
        Surface { // a tag that tells the state
            x: 16
            y: -8
            width: tag.implicitWidth + 16
            height: 20
            radius: 7
            rotation: -2
            color: TaskStatus.inkColor(card.task.status)

            Label {
                id: tag
                x: 8
                height: parent.height
                text: TaskStatus.label(card.task.status)
                size: 11
                font.weight: 800
                color: AppColors.textOnAccent
                renderType: Text.QtRendering // else its letters would not stand in line
            }
        }
    }

    BareButton {
        id: moreButton
        x: card.width - width - 8
        y: 8
        text: Texts.translate("moreActions")
        focusRadius: 17
        hoverEnabled: true
        Accessible.role: Accessible.ButtonMenu
        onClicked: card.menuWanted({parent: this})

        contentItem: Surface {
            implicitWidth: 30
            implicitHeight: 30
            radius: 15
            color: parent.hovered ? AppColors.accentSoft : "transparent"

            Icon {
                x: 6
                y: 6
                name: "more_horiz"
                size: 18
                color: AppColors.textPrimary
            }
        }
    }
}
