import QtQuick
import Tessellane.Components
import Tessellane.Forum

// Where the user proposes a topic.
FormPage {
    id: page

    title: Texts.translate("topicCreateTitle")
    sendLabel: Texts.translate("topicCreateSubmit")
    canSend: !written.drafting.running
    staysOpen: true
    actions: IconButton {
        icon.name: "auto_awesome"
        color: AppColors.accent
        enabled: !written.drafting.running && !written.sending.running
        text: Texts.translate("topicCreateAiDialogTitle")
        onClicked: Layers.open("Tessellane.Forum/TopicDraftDialog",
                               {context: written.context(), hasDraft: written.hasDraft},
                               idea => { if (idea) written.draft(idea.text, idea.feedback, idea.context) })
    }
    form: TopicForm {
        id: written
        photos: PhotoList {}
        onSucceeded: topic => {
            if (!page.enabled) // the user has left already
                return
            if (topic.id > 0)
                Router.replace("topicDetail", {topicId: topic.id}, topic)
            else
                Router.back()
        }
    }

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
    FormLine {
        name: "title"
        focus: true
        isRequired: true
        iconName: "title"
        label: Texts.translate("topicCreateFieldTitle")
        placeholderText: Texts.translate("topicCreateFieldTitleHint")
    }
    FormText {
        name: "intro"
        label: Texts.translate("topicCreateFieldIntro")
        placeholderText: Texts.translate("topicCreateFieldIntroHint")
        fewestLines: 4
        lengthLimit: 500
    }
    FormText {
        name: "description"
        label: Texts.translate("topicCreateFieldDescription")
        placeholderText: Texts.translate("topicCreateFieldDescriptionHint")
        fewestLines: 6
        lengthLimit: 1000
    }
    FormPhotos {
        title: Texts.translate("topicCreateFieldExampleImages")
        hint: Texts.translate("topicCreateExampleImagesHint")
    }
}
