public partial class Pet : AbstractVillager;
