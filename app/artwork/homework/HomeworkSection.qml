import QtQuick
import QtQuick.Layouts
import Tessellane.Artwork
import Tessellane.Community
import Tessellane.Components

// What people have made after a work, and what the user has made himself.
Column {
    id: section

    required property var artwork
    property var highlightHomeworkId
    // As soon as it is there, for whoever comes from a message about it.
    property bool opensHighlighted: false
    readonly property int count: work.total ?? artwork.homeworkCount
    // What comes next for whoever has shown nothing yet. While nobody has, it stands below, where that is said.
    readonly property bool canSubmit: !work.own && work.hasFinishedPiece
    readonly property bool canMake: !work.own && !work.hasFinishedPiece
    readonly property bool isEmpty: work.all.content === PagedList.Empty

    function make() { ArtworkActions.run("beadTask", artwork) }
    function openForm(finished: var) {
        Router.push("homeworkSubmit", {artworkId: artwork.id, title: artwork.title,
                                       author: artwork.author?.displayName ?? ""}, undefined, finished)
    }
    function open(homework: var, row: Item) {
        Layers.open("Tessellane.Artwork/HomeworkSheet", {homework, row, artwork}, answer => {
            if (answer === "edit")
                openForm(changed => open(changed ?? homework, null))
        })
    }
    function openAll() {
        Layers.open("Tessellane.Artwork/AllHomeworkSheet", {work, artwork}, answer => {
            if (answer === "edit")
                openForm(() => openAll())
        })
    }

    spacing: 12

    ArtworkHomework {
        id: work
        artworkId: section.artwork.id
        highlightId: section.highlightHomeworkId
    }
    ShownHomework {
        id: own
        Binding on record { when: Boolean(work.own); value: work.own }
    }

    RowLayout {
        width: parent.width
        spacing: 8

        ColumnLayout {
            Layout.fillWidth: true
            spacing: 2

            Label {
                Layout.fillWidth: true
                text: Texts.translate("homeworkSectionTitle")
                size: 16
                font.weight: 800
                wrapMode: Text.Wrap
                Accessible.role: Accessible.Heading
            }
            Label {
                Layout.fillWidth: true
                visible: section.count > 0
                text: Texts.translate("homeworkSectionCount", {count: section.count})
                size: 12
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
            }
        }
        ToneLabel {
            visible: Boolean(work.own)
            text: Texts.translate("homeworkSubmittedBadge")
            tone: AppColors.success
        }
        IconButton {
            visible: Boolean(work.own)
            icon.name: "more_horiz"
            text: Texts.translate("homeworkMore")
            onClicked: Layers.open("Tessellane.Components/PopupMenu", {parent: this, entries: [
                {value: "edit", icon: "edit", label: Texts.translate("homeworkEdit")},
                {value: "remove", icon: "delete_outline", label: Texts.translate("homeworkDelete"), destructive: true}
            ]}, answer => {
                if (answer === "edit")
                    section.openForm()
                else if (answer === "remove")
                    own.remove()
            })
        }
        FilledButton {
            visible: section.canSubmit && !section.isEmpty
            color: HomeworkColors.ink
            icon.name: "photo_camera"
            text: Texts.translate("homeworkSubmitAction")
            onClicked: section.openForm()
        }
        TextButton {
            visible: section.canMake && !section.isEmpty
            text: Texts.translate("homeworkGoMake")
            onClicked: section.make()
        }
    }
    Notice {
        width: parent.width
        visible: Boolean(work.own)
        symbol: work.ownTone === "success" ? "check_circle" : work.ownTone === "danger" ? "error_outline" : "schedule"
        tone: AppColors[work.ownTone]
        text: Texts.translate(work.ownReview)
    }
    RealPhotosCard { width: parent.width; artwork: section.artwork }
    Loader {
        width: parent.width
        sourceComponent: work.all.content === PagedList.Items ? rows
                         : section.isEmpty ? (work.own ? null : nothing)
                         : work.all.content === PagedList.LoadFailed ? failed : loading
    }

    Component {
        id: loading
        Item {
            implicitHeight: 120
            ProgressRing { anchors.centerIn: parent; size: 24 }
        }
    }
    Component {
        id: failed
        LoadFailedView {
            isPart: true
            missing: Texts.translate("homeworkLoadFailed")
            failure: work.all.failure
            onRetry: work.all.refresh()
        }
    }
    Component {
        id: nothing
        EmptyStateView {
            topPadding: 12
            bottomPadding: 12
            icon: "photo_camera"
            tone: HomeworkColors.ink
            title: Texts.translate("homeworkEmptyTitle")
            subtitle: Texts.translate("homeworkEmptyDescription")
            actionText: section.canSubmit ? Texts.translate("homeworkSubmitAction")
                        : section.canMake ? Texts.translate("homeworkGoMake") : ""
            onAction: section.canSubmit ? section.openForm() : section.make()
        }
    }
    Component {
        id: rows
        Column {
            Repeater {
                model: work.preview

                Column {
                    id: entry

                    required property int index
                    required property var modelData

                    width: parent?.width ?? 0

                    Divider { width: parent.width; visible: entry.index > 0 }
                    HomeworkRow {
                        id: row
                        width: parent.width
                        modelData: entry.modelData
                        highlighted: entry.modelData.id === section.highlightHomeworkId
                        onClicked: section.open(modelData, row)

                        Timer {
                            interval: 800 // the reader sees first where he is
                            running: row.highlighted && section.opensHighlighted
                            onTriggered: {
                                section.opensHighlighted = false
                                row.clicked()
                            }
                        }
                    }
                }
            }
            TextButton {
                anchors.right: parent.right
                visible: section.count > 6
                text: Texts.translate("homeworkViewAll")
                onClicked: section.openAll()
            }
        }
    }
}
