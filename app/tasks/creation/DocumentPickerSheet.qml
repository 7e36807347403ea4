import Tessellane.Components
import Tessellane.Folders

// The picker for what is made of a pattern.
ProjectDrawer {
    property string titleKey

    title: Texts.translate(titleKey)
    documents: "buildable"
}
