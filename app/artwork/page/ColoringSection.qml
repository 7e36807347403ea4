import QtQuick
import QtQuick.Layouts
import Tessellane.Artwork
import Tessellane.Coloring
import Tessellane.Components

// Who has coloured a work by numbers, and the way to do so.
Column {
    id: section

    required property ShownArtwork page
    readonly property var artwork: page.record
    readonly property bool isEmpty: artwork.coloringCount < 1
    readonly property color tone: Theme.shade("#8544D4", "#BE93F2")

    function play() {
        const shown = page // outlasts this view, which another width of the window builds anew
        // More people may have coloured it by then.
        Router.push("coloringWorkspace", {artworkId: artwork.id}, undefined, () => shown.load())
    }

    spacing: 12

    ChallengeLeaders { id: leaders; artworkId: section.artwork.id; most: 3; page: "ArtworkDetail" }

    RowLayout {
        width: parent.width
        visible: !section.isEmpty
        spacing: 8

        ColumnLayout {
            Layout.fillWidth: true
            spacing: 2

            Label {
                Layout.fillWidth: true
                text: Texts.translate("interactionTabColoring")
                size: 16
                font.weight: 800
                wrapMode: Text.Wrap
                Accessible.role: Accessible.Heading
            }
            Label {
                Layout.fillWidth: true
                text: Texts.translate("coloringParticipants", {count: section.artwork.coloringCount})
                size: 12
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
            }
        }
        FilledButton {
            color: section.tone
            inkColor: Ink.on(color)
            icon.name: "brush"
            text: Texts.translate("coloringStart")
            onClicked: section.play()
        }
    }
    Column {
        width: parent.width
        visible: !section.isEmpty && Boolean(leaders.list.value?.length)
        spacing: 2

        Label {
            width: parent.width
            bottomPadding: 4
            text: Texts.translate("coloringTop")
            size: 13
            font.weight: 700
            color: AppColors.textSecondary
        }
        Repeater {
            model: leaders.list.value ?? []

            ChallengeLeaderRow {
                required property var modelData

                width: parent?.width ?? 0
                leader: modelData
                onClicked: leaders.visit(leader)
            }
        }
    }
    Loader {
        width: parent.width
        active: section.isEmpty
        visible: active
        sourceComponent: EmptyStateView {
            topPadding: 12
            bottomPadding: 12
            icon: "palette"
            tone: section.tone
            title: Texts.translate("coloringEmptyTitle")
            subtitle: Texts.translate("coloringEmptyDescription")
            actionText: Texts.translate("coloringStart")
            onAction: section.play()
        }
    }
}
