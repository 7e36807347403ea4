import QtQuick
import Tessellane.Components
import Tessellane.Forum

// Where the user proposes a topic.
Page {
    id: page

    readonly property bool isBusy: written.sending.running || written.drafting.running

    title: Texts.translate("topicCreateTitle")
    actions: IconButton {
        icon.name: "auto_awesome"
        color: AppColors.accent
        enabled: !page.isBusy
        text: Texts.translate("topicCreateAiDialogTitle")
        onClicked: Layers.open("Tessellane.Forum/TopicDraftDialog",
                               {context: written.context(), hasDraft: written.hasDraft},
                               idea => { if (idea) written.draft(idea.text, idea.feedback, idea.context) })
    }

    PhotoList { id: photoList }
    TopicForm {
        id: written
        photos: photoList
        onSubmitted: topic => {
            if (!page.enabled) // the user has left already
                return
            if (topic.id > 0)
                Router.replace("topicDetail", {topicId: topic.id}, topic)
            else
                Router.back()
        }
    }

    component Entry: Column {
        property alias label: title.text
        property alias isRequired: star.visible

        width: parent.width
        spacing: 8

        Row {
            spacing: 4

            Label { id: star; visible: false; text: "*"; font.weight: 700; color: AppColors.danger }
            SettingTitle { id: title }
        }
    }
    component Counter: Label {
        property TextBox box

        anchors.right: parent.right
        text: box.length + "/" + box.lengthLimit
        size: 12
        color: AppColors.textSecondary
    }

    ScrollingColumn {
        anchors { fill: parent; bottomMargin: foot.height }
        focus: true
        margin: Math.max(16, (width - 680) / 2)
        spacing: 20
        enabled: !written.sending.running

        Item { width: 1; height: 1 }
        Notice {
            width: parent.width
            visible: written.drafting.running
            tone: AppColors.accent
            symbol: "auto_awesome"
            text: Texts.translate("topicCreateAiGenerating")

            ProgressRing {
                anchors { right: parent.right; rightMargin: 14; verticalCenter: parent.verticalCenter }
                size: 18
            }
        }
        Entry {
            label: Texts.translate("topicCreateFieldTitle")
            isRequired: true

            TextInputField {
                width: parent.width
                focus: true
                size: 15
                padding: 14
                iconName: "title"
                placeholderText: Texts.translate("topicCreateFieldTitleHint")
                Accessible.name: Texts.translate("topicCreateFieldTitle")
                errorText: written.titleFailure ? Texts.translate(written.titleFailure) : ""
                onErrorTextChanged: if (errorText) forceActiveFocus() // it may have been scrolled away
                text: written.title
                onTextChanged: {
                    written.title = text
                    written.titleFailure = ""
                }
            }
        }
        Entry {
            label: Texts.translate("topicCreateFieldIntro")

            TextBox {
                id: intro
                width: parent.width
                fewestLines: 4
                lengthLimit: 500
                placeholderText: Texts.translate("topicCreateFieldIntroHint")
                Accessible.name: Texts.translate("topicCreateFieldIntro")
                text: written.intro
                onTextChanged: written.intro = text
            }
            Counter { box: intro }
        }
        Entry {
            label: Texts.translate("topicCreateFieldDescription")

            TextBox {
                id: description
                width: parent.width
                fewestLines: 6
                lengthLimit: 1000
                placeholderText: Texts.translate("topicCreateFieldDescriptionHint")
                Accessible.name: Texts.translate("topicCreateFieldDescription")
                text: written.description
                onTextChanged: written.description = text
            }
            Counter { box: description }
        }
        PhotoGrid {
            width: parent.width
            photos: photoList
            title: Texts.translate("topicCreateFieldExampleImages")
            hint: Texts.translate("topicCreateExampleImagesHint")
        }
        Item { width: 1; height: 8 }
    }
    SendingSign { anchors.bottom: foot.top; photos: photoList }
    PageFoot {
        id: foot
        text: Texts.translate("topicCreateSubmit")
        loading: page.isBusy
        onClicked: written.submit()
    }
}
